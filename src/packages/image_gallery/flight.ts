interface Flight {
  /** What moves: it holds the picture, and is as large as the screen. */
  stage: HTMLElement;
  /** Absent: it has not come yet. */
  picture: HTMLElement | undefined;
  /** Names the place that it comes from or goes to. */
  tag: string;
  isBack?: boolean;
}

const MOVE = { duration: 300, easing: "ease-out" };

/** Lets a picture fly between its place on the page below and the viewer. Without such a place it fades. */
export function fly({ stage, picture, tag, isBack = false }: Flight) {
  if (!isBack && stage.closest<HTMLElement>("[data-at]")?.dataset.at === "in") return fadeOn(stage.parentElement!);
  const away = (picture && placeOf(tag, stage, picture)) ?? { opacity: 0 };
  const here = { translate: "0px 0px", scale: 1, opacity: 1 };
  stage.animate(isBack ? [here, away] : [away, here], { ...MOVE, fill: isBack ? "forwards" : "none" });
}

/** The viewer's code has come late: the picture stands in its place already, and may still be on its way to full sight. */
function fadeOn(viewer: HTMLElement) {
  const opacity = [getComputedStyle(viewer, "::before").opacity, "1"];
  for (const part of viewer.children) part.animate({ opacity }, MOVE);
}

/** Where the stage has to be for the picture to lie in its place on the page below, if that is in sight. */
function placeOf(tag: string, stage: HTMLElement, picture: HTMLElement) {
  const cell = document.querySelector(`[data-hero="${CSS.escape(tag)}"]`)?.getBoundingClientRect();
  if (!cell?.width || cell.bottom < 0 || cell.top > innerHeight) return;
  const room = stage.getBoundingClientRect();
  const page = picture.parentElement!.getBoundingClientRect(); // the pager may still have to scroll to it
  const { left, top, width, height } = picture.getBoundingClientRect();
  const scale = Math.min(cell.width / Math.min(width, page.width), cell.height / Math.min(height, page.height));
  const slide = new DOMMatrix(getComputedStyle(stage).transform); // where a finger has taken the picture: the way there shrinks with it
  const isTall = height > page.height;
  const x = left - page.left + (width - room.width) / 2;
  const y = isTall ? 0 : top - page.top + (height - room.height) / 2;
  return {
    translate: `${cell.left + cell.width / 2 - (room.left + room.width / 2) - x * scale + slide.e * (1 - scale)}px ${
      cell.top + cell.height / 2 - (room.top + room.height / 2) - y * scale + slide.f * (1 - scale)
    }px`,
    scale,
  };
}

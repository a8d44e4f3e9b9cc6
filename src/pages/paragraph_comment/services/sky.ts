import { asset } from "#core/asset.ts";
import { LIFE, type Particle, placeOf } from "./shower.ts";

/** As many can fly at once without a slow phone dropping frames. */
const MOST = 45;

/** What falls goes as far as the square of the time. */
const FALLING = "cubic-bezier(0.3333, 0, 0.6667, 0.3333)";

/** How long a particle can be seen, in seconds. */
function timeInSight(particle: Particle) {
  const { size, gravity } = particle;
  for (let age = 1 / 6; age < LIFE; age += 1 / 6) {
    const { y } = placeOf(particle, age);
    if (gravity > 0 ? y - size > innerHeight : y + size < 0) return age;
  }
  return LIFE;
}

/**
 * Where particles fly, over the whole screen. The browser moves them without any script, and nothing of them stays.
 * Each shower has a layer of its own, as the browser draws all pictures of a layer anew when one joins them. Gravity
 * moves this layer, in which every particle flies straight on.
 */
export class Sky {
  readonly #flyers = new Set<HTMLElement>();

  /** A full shower while the sky is clear. The fuller it is, the fewer come, so that a long rain is an even one. */
  add(particles: readonly Particle[]) {
    const flying = particles.slice(0, Math.ceil((MOST - this.#flyers.size) / 3));
    if (!flying.length) return;
    const layer = document.createElement("div");
    layer.dataset.sky = "";
    layer.style.cssText = "position: fixed; inset: 0; z-index: 1; pointer-events: none; will-change: translate";
    document.body.append(layer);
    const fall = (flying[0]!.gravity * LIFE ** 2) / 2;
    layer.animate({ translate: ["0 0", `0 ${fall}px`] }, { duration: LIFE * 1000, easing: FALLING });
    for (const particle of flying) this.#fly(particle, layer);
  }

  clear() {
    for (const flyer of this.#flyers) flyer.parentElement!.remove();
    this.#flyers.clear();
  }

  #fly(particle: Particle, layer: HTMLElement) {
    const { picture, size } = particle;
    const flyer = new Image(size, size);
    flyer.src = asset(picture);
    flyer.style.cssText = `position: absolute; top: ${-size / 2}px; left: ${-size / 2}px; will-change: transform`;
    layer.append(flyer);
    this.#flyers.add(flyer);

    const time = timeInSight(particle);
    const way = [0, Math.min(particle.turn ?? time, time), time].map((age) => {
      const { x, y, angle } = placeOf({ ...particle, gravity: 0 }, age);
      return { offset: age / time, transform: `translate(${x}px, ${y}px) rotate(${angle}rad)` };
    });
    flyer.animate(way, time * 1000).onfinish = () => {
      flyer.remove();
      this.#flyers.delete(flyer);
      if (!layer.childElementCount) layer.remove();
    };
  }
}

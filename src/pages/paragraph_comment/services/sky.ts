import { asset } from "#core/asset.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { LIFE, type Particle, placeOf } from "./shower.ts";

/** The largest that a picture flies, in pixels. */
const LARGEST = 65;
/** More than this nobody sees on things that fly. */
const SHARPEST = 2;

const sharpness = () => Math.min(devicePixelRatio, SHARPEST);

/** Drawn once: a vector drawing would be drawn anew in every frame. */
const pictures = new Map<string, HTMLCanvasElement>();

async function draw(picture: string) {
  const image = new Image(LARGEST, LARGEST);
  image.src = asset(picture);
  await image.decode();
  const canvas = document.createElement("canvas");
  canvas.width = canvas.height = LARGEST * sharpness();
  canvas.getContext("2d")!.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas;
}

/** Where particles fly: a layer over the whole screen that is there, and costs something, only while one does. */
export class Sky {
  readonly #canvas = document.createElement("canvas");
  #flying: { particle: Particle; since: number }[] = [];
  #frame = 0;

  /** Gets pictures ready, one after the other. One that fails to come does not fly. */
  static async load(names: readonly string[]) {
    for (const name of names) {
      if (pictures.has(name)) continue;
      try {
        pictures.set(name, await draw(name));
      } catch (error) {
        ZqLogger.error(`${name} can't be drawn: ${error}`);
      }
    }
  }

  add(particles: readonly Particle[]) {
    const since = performance.now();
    const ready = particles.filter(({ picture }) => pictures.has(picture));
    this.#flying.push(...ready.map((particle) => ({ particle, since })));
    if (this.#frame || !this.#flying.length) return;
    this.#canvas.width = innerWidth * sharpness();
    this.#canvas.height = innerHeight * sharpness();
    this.#canvas.style.cssText =
      "position: fixed; inset: 0; z-index: 1; width: 100%; height: 100%; pointer-events: none";
    document.body.append(this.#canvas);
    this.#frame = requestAnimationFrame(this.#draw);
  }

  clear() {
    cancelAnimationFrame(this.#frame);
    this.#frame = 0;
    this.#flying = [];
    this.#canvas.remove();
  }

  #draw = (now: number) => {
    const scale = sharpness();
    const context = this.#canvas.getContext("2d")!;
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, this.#canvas.width, this.#canvas.height);
    this.#flying = this.#flying.filter(({ particle, since }) => {
      const age = Math.max(0, now - since) / 1000;
      const { x, y, angle } = placeOf(particle, age);
      const { size, gravity, picture } = particle;
      const isGone = age >= LIFE || (gravity > 0 ? y - size > innerHeight : y + size < 0);
      if (isGone) return false;
      const [cos, sin] = [Math.cos(angle) * scale, Math.sin(angle) * scale];
      context.setTransform(cos, sin, -sin, cos, x * scale, y * scale);
      context.drawImage(pictures.get(picture)!, -size / 2, -size / 2, size, size);
      return true;
    });
    if (this.#flying.length) this.#frame = requestAnimationFrame(this.#draw);
    else this.clear();
  };
}

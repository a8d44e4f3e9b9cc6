import { asset } from "#core/asset.ts";
import { LIFE, type Particle, placeOf } from "./shower.ts";

/** The way of a particle is made of so many straight ones a second: its bend can't be told from a round one. */
const STEPS = 6;

/** As many can fly at once without a slow phone dropping frames. */
const MOST = 45;

/** The way of a particle as far as it can be seen. */
function flightOf(particle: Particle) {
  const { size, gravity } = particle;
  const way: Keyframe[] = [];
  for (let step = 0; step <= LIFE * STEPS; step++) {
    const { x, y, angle } = placeOf(particle, step / STEPS);
    way.push({ transform: `translate(${x}px, ${y}px) rotate(${angle}rad)` });
    if (gravity > 0 ? y - size > innerHeight : y + size < 0) break;
  }
  return { way, duration: ((way.length - 1) * 1000) / STEPS };
}

/** Where particles fly, over the whole screen. The browser moves them without any script, and nothing of them stays. */
export class Sky {
  readonly #layer = document.createElement("div");

  constructor() {
    this.#layer.dataset.sky = "";
    this.#layer.style.cssText = "position: fixed; inset: 0; z-index: 1; overflow: hidden; pointer-events: none";
  }

  /** A full shower while the sky is clear. The fuller it is, the fewer come, so that a long rain is an even one. */
  add(particles: readonly Particle[]) {
    const room = Math.ceil((MOST - this.#layer.childElementCount) / 3);
    const flying = particles.slice(0, room);
    if (!flying.length) return;
    document.body.append(this.#layer);
    for (const particle of flying) {
      const { picture, size } = particle;
      const flyer = new Image(size, size);
      flyer.src = asset(picture);
      flyer.style.cssText = `position: absolute; top: ${-size / 2}px; left: ${-size / 2}px; will-change: transform`;
      this.#layer.append(flyer);
      const { way, duration } = flightOf(particle);
      flyer.animate(way, duration).onfinish = () => {
        flyer.remove();
        if (!this.#layer.childElementCount) this.#layer.remove();
      };
    }
  }

  clear() {
    this.#layer.replaceChildren();
    this.#layer.remove();
  }
}

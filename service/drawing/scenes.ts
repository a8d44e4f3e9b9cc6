/*
 * Gathers the exported scenes into one table keyed by export name; later groups win clashes.
 */
import type { Scene } from "./scene.ts";
import * as nature from "./scenes/nature.ts";
import * as people from "./scenes/people.ts";
import * as places from "./scenes/places.ts";
import * as shapes from "./scenes/shapes.ts";

export const scenes: Record<string, Scene> = { ...nature, ...people, ...places, ...shapes };

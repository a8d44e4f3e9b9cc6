/*
 * Answers the app's requests for configuration values by key, and draws the plates and medals
 * whose looks are named in the paths of their pictures.
 */
import { drawMedal, drawPlate } from "../drawing/badge.ts";
import type { Feature } from "../feature.ts";
import { cloudConfig } from "../library/cloud_config.ts";
import { picture } from "./pictures.ts";

/** The paint of each kind of plate or medal, from, to and ink, and a plate's width at a height of 18. */
const LOOKS: Record<string, { paints: string[]; width: number }> = {
  member: { paints: ["#ffe3b0", "#f0b565", "#6b3f12"], width: 36 },
  year: { paints: ["#ffc9dd", "#f57fa8", "#7a1a40"], width: 46.8 },
  old: { paints: ["#e9e2d4", "#c9bda6", "#5f533c"], width: 36 },
  fan1: { paints: ["#9fd6c4", "#5cab92", "#ffffff"], width: 28 },
  fan2: { paints: ["#9cc3ee", "#5c8fd0", "#ffffff"], width: 28 },
  fan3: { paints: ["#c7aaf0", "#8f68cf", "#ffffff"], width: 28 },
  fan4: { paints: ["#ffb199", "#ee6352", "#ffffff"], width: 28 },
};

/**
 * A key that cloudConfig lacks gets the value undefined, which JSON leaves out, so one unknown key
 * does not spoil the others.
 */
const entries = (keys: string[]) => Object.fromEntries(keys.map((key) => [key, cloudConfig[key]]));

export default {
  "POST /zqAppConfig": ({ body }) => entries(body.configKeys),
  "GET /zqAppConfig/:key": ({ query }) => entries([query.key!]),
  "GET /pictures/plate/:look/:words": ({ query }) => {
    // The look must be a key of LOOKS, as the lookup is not checked. Medals share the paints but
    // have no use for the width.
    const { paints, width } = LOOKS[query.look!]!;
    return picture(drawPlate(query.words!, width, paints));
  },
  "GET /pictures/medal/:character/:look": ({ query }) =>
    picture(drawMedal(query.character!, LOOKS[query.look!]!.paints)),
} satisfies Feature;

/*
 * Draws a picture for a requested file name, trying membership looks first, then the welfare
 * header, then the tree's stages, and answers 404 for other names.
 */
import { drawMembership, membershipLook } from "../drawing/membership.ts";
import { drawTree } from "../drawing/tree.ts";
import { drawWelfare } from "../drawing/welfare.ts";
import type { Feature } from "../feature.ts";
import { picture } from "./pictures.ts";

/** Pictures that the module knows by the names of their files. */
export default {
  "GET /boss/:name": ({ query }) => {
    const look = membershipLook(query.name!);
    if (look) return picture(drawMembership(look));
    if (query.name!.endsWith("_welfare_daily_task_header.png")) return picture(drawWelfare());
    // One digit is the stage: "x_reading_bg_tree_3.png" gives "3". Without a match, stage is
    // undefined.
    const [, stage] = /_reading_bg_tree_(\d)\.png$/.exec(query.name!) ?? [];
    return stage ? picture(drawTree(Number(stage))) : new Response("", { status: 404 });
  },
} satisfies Feature;

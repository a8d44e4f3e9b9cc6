/*
 * Passes only if a theme switch makes React draw none of the rows again.
 */
import { measure } from "../measure.ts";

export default measure({
  isSteady: true,
  rows: { renders: { name: "theme switch with 500 rows: rows drawn again by React", atMost: 0 } },
  module: (phone) => phone.run("themes", "countRenders"),
});

/*
 * Asks for the same two answers through the module's client and with bare fetch; each row limits
 * only what the client adds, at most 5 ms.
 */
import { measure } from "../measure.ts";

export default measure({
  slowdown: 1,
  rows: {
    small: { name: "a request through the whole client, beside fetch", unit: "ms", overBaseline: 5 },
    home: { name: "the same for the answer of the store's home", unit: "ms", overBaseline: 5 },
  },
  module: (phone) => phone.run("requests", "asPages"),
  baseline: (phone) => phone.run("requests", "bare"),
});

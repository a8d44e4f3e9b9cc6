/*
 * Sends 200 calls one after another, each awaited before the next, and gives the mean time of one:
 * 120 ms for all would be 0.6 ms. The baseline times as many round trips through a MessageChannel
 * in the same way.
 */
import { measure } from "../measure.ts";

const CALLS = 200;

/** The baseline is a message port whose other end answers with what it got. */
export default measure({
  slowdown: 1,
  rows: { call: { name: "the module's answer to a call of the host", unit: "ms", atMost: 1 } },
  async module(phone) {
    await phone.open("/velt/demo?section=buttons");
    const call = await phone.page.evaluate(async (calls) => {
      // The clock runs inside the page, so the way between the benchmark and the browser is not
      // counted.
      const start = performance.now();
      for (let i = 0; i < calls; i++) await host.call("page_stack", "pageExists", { query: { addr: "c1" } });
      return (performance.now() - start) / calls;
    }, CALLS);
    return { call };
  },
  async baseline(phone) {
    await phone.openOwnPage();
    const call = await phone.page.evaluate(async (calls) => {
      const { port1, port2 } = new MessageChannel();
      port2.onmessage = ({ data }) => port2.postMessage(data);
      const start = performance.now();
      for (let i = 0; i < calls; i++) {
        await new Promise((done) => {
          // Setting onmessage also starts the port; each round's handler settles its own promise.
          port1.onmessage = done;
          port1.postMessage(i);
        });
      }
      return (performance.now() - start) / calls;
    }, CALLS);
    return { call };
  },
});

import { failAt } from "#core/model/decode_error.ts";
import { presentReader } from "#core/user/reader.ts";
import type { HttpClient, HttpRequest } from "./client.ts";

/** A model, as far as an answer needs it. */
interface AnswerModel<M> {
  new (): M;
  fromJson(json: unknown): any;
}

/**
 * The functions that a feature's table of endpoints is made of: `get` asks, `post` acts, and `claim` is a GET that acts, such
 * as one that pays a reward out. An action is the reader's who tapped: it is not sent when somebody else reads by then, and
 * its answer fails. `publish` sends what counts also when they have left, and would count again if it were sent again, such
 * as a text or a payment: see `defaultOnError`. What nobody has tapped says `{ sender: undefined }`. The options `{ signal }`
 * let the caller cancel. Features take the ready ones of `http.ts`. `common` holds for all requests.
 */
export function service(client: HttpClient, common: Partial<HttpRequest> = {}) {
  async function call<M>(model: AnswerModel<M>, request: Pick<HttpRequest, "path"> & Partial<HttpRequest>): Promise<M> {
    const { data } = await client.send({ ...common, ...request });
    try {
      return model.fromJson(data);
    } catch (error) {
      return failAt(`${request.path} `, error);
    }
  }

  const post = <M>(path: string, model: AnswerModel<M>, body: object = {}, options: Partial<HttpRequest> = {}) =>
    call(model, { method: "POST", path, body, sender: presentReader(), ...options });

  return {
    get: <M>(path: string, model: AnswerModel<M>, query: object = {}, options: Partial<HttpRequest> = {}) =>
      call(model, { path, query, ...options }),
    post,
    publish: <M>(path: string, model: AnswerModel<M>, body: object) =>
      post(path, model, body, { outlivesSender: true, countsTwice: true }),
    claim: <M>(path: string, model: AnswerModel<M>, query: object = {}, options: Partial<HttpRequest> = {}) =>
      call(model, { path, query, sender: presentReader(), ...options }),
  };
}

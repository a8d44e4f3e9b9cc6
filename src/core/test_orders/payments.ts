import { raw } from "#core/model/field.ts";
import { Payments } from "#core/pay/payments.ts";
import { SafeStorage } from "#core/storage/safe_storage.ts";
import { READERS } from "./world.ts";

let payments: Payments | undefined;

/** The payments of a module that was started anew: they know what the phone has kept. */
export function restartPayments() {
  payments?.end();
  payments = new Payments();
  return payments;
}

/** The payments of another order, on a phone that has kept none. */
export function newPayments() {
  for (const id of READERS)
    void SafeStorage.getItems(`payments ${id} `, raw).then((kept) => [...kept.keys()].map(SafeStorage.removeItem));
  return restartPayments();
}

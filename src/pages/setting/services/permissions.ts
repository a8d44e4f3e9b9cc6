/*
 * Asks the phone in one request for the state of all permissions in the model; one that the answer
 * leaves out counts as refused.
 */
import { hibridge } from "#core/channels/channels.ts";
import { flag, model } from "#core/model/decode.ts";
import type { PhonePermission } from "#wire/features/settings.ts";

const may = flag.or(false);

/** What the phone lets the app use. */
export class Permissions extends model({
  phone: may,
  write_external: may,
  camera: may,
  audio: may,
  write_calendar: may,
} satisfies Record<PhonePermission, unknown>) {}

/**
 * Derived from the model, so that a permission added there is asked for too.
 */
const permissions = Object.keys(Permissions.fromJson({})).join(",");

export const checkPermissions = () => hibridge.ask("/permission/checkPermission", Permissions, { permissions });

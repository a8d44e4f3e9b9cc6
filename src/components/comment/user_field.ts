import { User } from "#components/user_info/user.ts";
import { by } from "#core/model/decode.ts";

/** Who wrote it: an object of its own, or else among the fields of what they wrote, partly under other names. */
export const userField = (others: Partial<Record<keyof User, string>> = {}) =>
  by((found, json) => {
    if (found !== undefined) return User.fromJson(found);
    const named = Object.entries(others).map(([name, key]) => [name, json[name] ?? json[key]]);
    const user = { ...json, ...Object.fromEntries(named) };
    return User.fromJson({ ...user, nickName: user.nickName ?? "", createTime: undefined });
  });

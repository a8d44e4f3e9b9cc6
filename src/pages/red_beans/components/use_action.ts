import { useNavigate } from "#core/use_navigate.ts";
import { isLogin } from "#core/user/user.ts";
import type { RedbeanInfo } from "../services/api.ts";

/** Nobody is logged in; the reader has to do something first. */
export const [GUEST, FIRST_ACT] = [-100, -14003];

/** What the reader has to do before they can give anything. */
export const useAction = ({ status, actionUrl }: RedbeanInfo) => {
  const navigate = useNavigate();
  return async () => {
    if ((await isLogin()) && status === FIRST_ACT && actionUrl) navigate(actionUrl);
  };
};

import { ZqWebView } from "#components/web_view/web_view.tsx";
import { FEEDBACK_KEYS, FEEDBACK_SITE } from "#core/http/addresses.ts";
import { useOfReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { readCachedUser } from "../services/cached_user.ts";

interface FeedbackScreenProps {
  /** The board on the feedback's site. */
  productId: string;
  /** Some boards ask for one; known ones have theirs. */
  privatekey?: string;
}

/** Where readers tell the makers what they think, as who they are. */
export default function TucaoScreen({ productId, privatekey = FEEDBACK_KEYS[productId] }: FeedbackScreenProps) {
  const user = useOfReader(async () => {
    const known = await readCachedUser(await isLogin({ needLogin: false }).catch(() => false));
    const { userId = "", nickName = "", headImage = "" } = known ?? {};
    return { openid: userId, nickname: nickName, avatar: headImage };
  });
  const board = `${FEEDBACK_SITE}/product/${encodeURIComponent(productId)}`;
  return (
    <ZqWebView
      title="吐个槽"
      url={user ? board : ""}
      form={{ ...user, ...(privatekey && { privateKey: privatekey }) }}
    />
  );
}

import { observer } from "mobx-react-lite";
import { Comment } from "#components/comment/comment.ts";
import { likes } from "#components/comment/likes.ts";
import { commentStore } from "#components/comment/store.ts";
import { LikeButton } from "#components/like_button/like_button.tsx";
import { LikeContainer } from "#components/like_button/like_container.tsx";
import { Sample } from "../components/sample.tsx";
import css from "./likes.module.css";

const PROSE =
  "她把灯笼挂在檐下，又看了看天色。雪还没有停，巷子口的脚印已经被盖住了。有人在远处敲了三下梆子，她数着，一，二，三，然后把门轻轻掩上，没有落锁。".repeat(
    3,
  );
const comment = Comment.fromJson({ id: "1", isLike: 1, likeCount: 99_999 });

const Liked = observer(function Liked() {
  const { isLiked = true, likeCount = comment.likeCount } = commentStore.getItem(comment.commentId) ?? {};
  return (
    <LikeButton isLiked={isLiked} likeCount={likeCount} onLike={(state) => likes.commentInCommunity(comment, state)} />
  );
});

export default function Likes() {
  return (
    <>
      <Sample title="LikeContainer, LikeButton" isWide>
        <div className={css.place}>
          <LikeContainer>
            {PROSE}
            <div className={css.end}>
              <Liked />
            </div>
          </LikeContainer>
        </div>
      </Sample>
      <Sample title="works, fails">
        <LikeButton isLiked={false} likeCount={0} onLike={async () => {}} />
        <LikeButton isLiked likeCount={128} isLarge onLike={async () => Promise.reject(new Error("no"))} />
      </Sample>
    </>
  );
}

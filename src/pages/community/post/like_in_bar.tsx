/*
 * Wraps a like button in a `Reportable` for a post or a comment. Each value in `known` wins over
 * the loaded one, and a missing value falls back on its own: a known `isLiked` can go with the
 * loaded `likeCount`.
 */
import { LikeButton, type LikeState } from "#components/like_button/like_button.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";

interface LikeInBarProps {
  elementType: "postid" | "commentid";
  id?: string;
  /** As it was loaded. */
  words: { isLike: number; likeCount?: number };
  /** What has changed since. */
  known?: Partial<LikeState>;
  onLike: (state: LikeState) => Promise<unknown>;
}

/** Likes what a page of the community is about. */
export const LikeInBar = ({ elementType, id, words, known, onLike }: LikeInBarProps) => (
  <Reportable data={new ReportableData({ element: "likes", elementType, elementId: id })}>
    {(node) => (
      <LikeButton
        isLiked={known?.isLiked ?? words.isLike === 1}
        likeCount={known?.likeCount ?? words.likeCount}
        isLarge
        onLike={(state) => {
          // Reported at the tap, whether or not the like then succeeds.
          node.reportTap();
          return onLike(state);
        }}
      />
    )}
  </Reportable>
);

/*
 * Draws readers in four samples: a few rows with different sets of fields, one row for each size,
 * rows that ask for all the marks, and a ranking. Apart from the plain readers of the size sample,
 * the readers are built once when the module loads, and the samples share them. `fields` asks for
 * marks separately from the reader's data, so one SAMPLE can serve three different rows. A tap on
 * a row of the last two samples shows the nickname in a toast.
 */
import { ZqImage } from "#components/image/image.tsx";
import { RankedUser } from "#components/user_info/ranked_user.tsx";
import { User } from "#components/user_info/user.ts";
import { UserInfo } from "#components/user_info/user_info.tsx";
import { ConfigResource } from "#core/cloud_config/config_resource.ts";
import { Toast } from "#core/modal/toast.tsx";
import { Sample } from "../components/sample.tsx";
import { picture } from "../services/picture.ts";
import css from "./users.module.css";

/**
 * `more` is spread last, so it may replace the nickname or the picture that was made from it.
 */
const reader = (nickName: string, more: object = {}) =>
  User.fromJson({ nickName, avatar: picture(`avatar/${nickName}`), ...more });

const ALL = { expLevel: true, fansLevel: true, membership: true, author: true, better: true };
const SIZES = ["lsm", "sm", "md", "lg", "max"] as const;
const LONG_NAME = "一位名字长得让人想给她单独开一行的书友小姐姐";
/**
 * Nicknames serve as React keys in two samples, so they must differ from each other. Order counts
 * as well: the ranking skips the first two, so 白茶清欢 takes rank 1 with 9000 and the last of the six
 * takes rank 4 with 9000 - 3 * 700 = 6900.
 */
const MARKED: User[] = [
  reader("林小满", { expLevel: 5, fansLevel: 3, memberType: 3 }),
  reader("月下听风", { expLevel: 12, fansLevel: 10, memberType: 3, isYearMember: 1, changeNameColor: 1 }),
  reader("白茶清欢", { expLevel: 30, memberType: 1, better: 1 }),
  reader("追更人", { memberType: 1, isYearMember: 1, pendantUrl: picture("pendant/2") }),
  reader("南风知意", { isAuthor: 1, expLevel: 8, memberType: 3 }),
  reader(LONG_NAME, { expLevel: 21, memberType: 3, fansLevel: 7, better: 1 }),
];

const SAMPLE = reader("山有木兮", {
  userId: "10011",
  pendantId: "2",
  pendantUrl: "",
  expLevel: 1,
  fansLevel: 3,
  memberType: 3,
  isYearMember: 1,
  changeNameColor: 1,
  better: 1,
});
/**
 * Spread ahead of a row's own props, so a row can still replace any of these. Without `as const`
 * the size would widen to a plain string.
 */
const RANKED = {
  user: SAMPLE,
  size: "max" as const,
  isTitle: true,
  showDivider: true,
  dividerIndent: 42,
  dividerEndIndent: 16,
  className: css.ranked,
  trailing: <span style={{ color: "var(--color3)" }}>1234</span>,
};

/** The picture of the second fans' level, once the levels are known. */
function FansLevel() {
  // Either `?.` may give undefined, when there are no levels or fewer than two; then nothing is
  // drawn. This local name hides the imported `picture` function here.
  const picture = ConfigResource.fanslevel?.[1]?.fanslevelImg;
  return picture && <ZqImage src={picture} width="28px" height="18px" />;
}

const greet = ({ nickName }: User) => Toast.show(`${nickName}`);

export default function Users() {
  return (
    <>
      <Sample isWide>
        <UserInfo
          user={SAMPLE}
          fields={{ fansLevel: true, expLevel: true, better: true, membership: true }}
          className={css.row}
        />
        <UserInfo {...RANKED} fields={{ fansLevel: true, expLevel: true, membership: true }} rankNum={1} />
        <UserInfo {...RANKED} fields={{ expLevel: true, membership: true }} rankNum={123} subTitle={<FansLevel />} />
      </Sample>
      <Sample title="UserInfo">
        {SIZES.map((size) => (
          <UserInfo key={size} size={size} user={reader("山有木兮")} />
        ))}
      </Sample>
      <Sample title="fields" isWide>
        {MARKED.map((user) => (
          <UserInfo key={user.nickName} className={css.row} user={user} fields={ALL} subTitle="12-30" onTap={greet} />
        ))}
      </Sample>
      <Sample title="RankedUser" isWide>
        {MARKED.slice(2).map((user, i) => (
          <RankedUser
            key={user.nickName}
            rank={i + 1}
            user={user}
            fields={{ membership: true }}
            onTap={() => greet(user)}
          >
            {9000 - i * 700}
          </RankedUser>
        ))}
      </Sample>
    </>
  );
}

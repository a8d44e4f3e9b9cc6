/** The packs: who is in them, whether they are large and for members, and on each line what one says and its features. */
const PACKS = [
  {
    id: "1001",
    name: "小柚追更",
    who: "pomelo",
    isBig: true,
    isForMembers: false,
    emoticons: `
催更|angry open scribble
好看哭了|closed sad streams
熬夜看完|lines o zzz
磕到了|hearts open cheeks
刀片呢|angry frown steam red
作者大大|happy open twoHearts
打卡|wink smile
真香|happy tongue
扶额|weary wavy sweat
撒花|happy teeth flower
我不信|crossed o question
溜了|squeezed teeth sweat`,
  },
  {
    id: "1002",
    name: "橘猫阿满",
    who: "cat",
    isBig: false,
    isForMembers: false,
    emoticons: `
喵|dots little
开饭|happy open
困|closed o zzz
哼|aside askew
贴贴|closed kiss cheeks
惊|wide o
委屈|worried frown tear
得意|aside smirk
眨眼|wink tongue
呆住|dots none
生气|angry frown steam
墨镜|none smile glasses`,
  },
  {
    id: "1003",
    name: "月兔会员限定",
    who: "rabbit",
    isBig: true,
    isForMembers: true,
    emoticons: `
谢谢打赏|closed smile halo
求月票|tall open cheeks
晚安|closed little zzz
冲鸭|happy open band
抱抱|happy smile cheeks
好冷|squeezed wavy rays blue
比心|wink kiss kiss
等更新|lines flat question`,
  },
  {
    id: "1004",
    name: "小熊同学",
    who: "bear",
    isBig: false,
    isForMembers: false,
    emoticons: `
你好|happy smile
哈哈|squeezed open
哭|closed sad tears
疑惑|raised o question
无语|lines flat
心动|hearts open
流汗|dots grid sweat
害羞|closed little blush
生病|weary frown thermometer
唱歌|happy kiss note`,
  },
];

/**
 * The fields of a pack pass through as they are, and only its block of lines is turned into a
 * list. Each block opens with a line break, which the trim takes away: without it an empty entry
 * would come first and shift the ids of all that follow.
 */
export const emoticonPacks = PACKS.map(({ emoticons, ...pack }) => ({
  ...pack,
  emoticons: emoticons
    .trim()
    .split("\n")
    .map((line, i) => {
      // The id is the pack's id and the line's place in two digits, so the third line of pack 1001
      // becomes 100103. An id therefore hangs on the order: add new lines at the end of a pack.
      const [meaning = "", features = ""] = line.split("|");
      return { id: `${pack.id}${String(i + 1).padStart(2, "0")}`, meaning, features };
    }),
}));

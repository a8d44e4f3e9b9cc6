/** Each picture's name, what it says, and the code points that stand for it in a text, in the keyboard's order. */
const TABLE = `
yq_01 加油 f1001
yq_02 口罩 f1002
yq_03 保佑 f1003
yq_04 平安 f1004
yq_05 消毒 f1005
yq_06 辟谣 f1006
yq_07 捐款 f1007
01 高兴 1f600
02 开心 1f601
03 笑哭 1f923
04 喜悦 1f603
05 大笑 1f604
06 尴尬 1f605
07 哈哈 1f606
08 天使 1f607
09 恶魔 1f608
10 emmm 1f611
11 斜眼 1f612
12 汗 1f613
13 沮丧 1f614
14 撇嘴 1f615
15 纠结 1f616
16 吹口哨 1f617
17 么么哒 1f618
18 爱你 1f61a
19 吃惊 1f62e
20 可怕 1f623
21 得意 1f60f
22 嘿嘿 1f60e
23 生气 1f624
24 哇 1f60d
25 难过 1f625
26 大哭 1f62d
27 不解 1f627
28 害怕 1f628
29 抓狂 1f629
30 鬼脸 1f61c
31 呆 1f633
32 睡觉 1f634
33 混乱 1f635
34 豆豆眼 1f636
35 生病 1f637
36 不开心 1f641
37 微笑 1f642
38 嘻嘻 1f60a
39 呲牙 1f62c
40 挤眼 1f609
41 无表情 1f610
42 愤怒 1f621
43 惊 1f631
44 吐舌 1f60b
45 幸福 1f60c
46 捂嘴 1f64a
47 捂眼 1f648
48 捂耳 1f649
49 举手 1f64b-1f3fd-200d-2640-fe0f
50 拒绝 1f645-1f3fd-200d-2640-fe0f
51 拜托 1f647-1f3fd-200d-2640-fe0f
52 保佑 1f64f-1f3fd
53 耶 270c-1f3fc
54 OK 1f44c-1f3fc
55 赞 1f44d-1f3fc
56 不喜欢 1f44e-1f3fc
57 鼓掌 1f44f-1f3fc
58 红心 1f496
59 双心 1f495
60 穿心 1f498
61 心碎 1f494
62 蓝心 1f499
63 绿心 1f49a
64 黄心 1f49b
65 紫心 1f49c
66 礼物 1f49d
67 脸黑 1f31a
68 太阳 1f31e
69 大便 1f4a9
70 药丸 1f48a
71 18禁 1f51e
72 可以 1f251
73 吻 1f48b
74 刀 1f52a
75 甜筒 1f366
76 甜甜圈 1f369
77 100分 1f4af
78 气 1f4a2
79 !! 203c
80 ?! 2049
`;

/** One of the pictures that come with the module. In a text it is written as "[emoji=1f600]". */
export class Emoji {
  readonly unicode: string;
  constructor(
    readonly name: string,
    /** What it says, such as "高兴". */
    readonly desc: string,
    readonly code: string,
  ) {
    this.unicode = String.fromCodePoint(...code.split("-").map((point) => Number.parseInt(point, 16)));
  }

  get asset() {
    return `resources/emoji/${this.name}.svg`;
  }

  toString() {
    return `[emoji=${this.code}]`;
  }

  static readonly emojis: readonly Emoji[] = TABLE.trim()
    .split("\n")
    .map((row) => {
      const [name, desc, code] = row.split(" ");
      return new Emoji(name!, desc!, code!);
    });

  static getEmoji(markup: string) {
    return byMarkup.get(markup);
  }
}

const byMarkup = new Map(Emoji.emojis.map((emoji) => [`${emoji}`, emoji]));

/** Older ways to write them: "[fn=1]", and the characters of any keyboard. */
export const legacyEmojis = new Map(
  Emoji.emojis.flatMap((emoji) => [
    [`[fn=${emoji.name.replace(/^0/, "")}]`, emoji],
    [emoji.unicode, emoji],
  ]),
);

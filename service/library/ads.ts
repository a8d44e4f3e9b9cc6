import { books } from "./books.ts";

const bookAt = (name: string) => books.find((book) => book.name === name)!.id;

/** What the store advertises, the newest first: kind|look|title|note|books shown|address (a book's page when there is none). */
const ADS = `
活动|palace|长安旧灯|满城灯火，没有一盏是为她点的|长安旧灯|
活动|blossom|春日读书季|精选古言，会员免费畅读|春山误 与卿同舟 折桂|/store/free
新书|planet|星海拾荒者|一粒稻种，一整片星海|星海拾荒者 最后一颗行星|
征文|fields|十七秒短篇征文|写一个等电梯时能读完的故事|电梯里的十七秒 末班地铁|/store/index/editorBooks?title=往期征文
榜单|silk|六月会员金榜揭晓|看看大家都在读什么|半生为棋 她的小岛|/rank?rankId=yup_zq_hyyd_a
活动|immortals|仙侠漫游指南|扫地的，种田的，睡觉的都飞升了|万古第一懒人 灵草园日志|/store/love?name=fantasyFairy
公告|city|深夜书房开放|零点以后，书比白天更好看|隔壁的声音先生 长夜有灯|/store/newbook
新书|forest|凶手在第七章|请勿独自翻到第六章|凶手在第七章 第十三级台阶|
活动|bubbles|甜文急救包|失恋、加班、考砸了都管用|草莓与雪 心动限时三分钟|/store/love?name=modernLove
活动|window|纸上江南|走进四百年前的园子|牡丹亭 浮生六记|/store/publication
榜单|moon|纯爱人气榜|读者选出的月度十佳|灯塔守望者 雾港|/store/plove
新书|lanterns|我在冷宫开食堂|半颗白菜，收买整座皇宫|我在冷宫开食堂 小厨娘与大理寺|
`;

/** The advertisements in the size that a page asks for, as banners of a carousel and as entries of a list of news. */
export const ads = (width: number, height: number) =>
  ADS.trim()
    .split("\n")
    .map((line, i) => {
      const [typeName = "", look, title = "", note = "", shown = "", address] = line.split("|");
      const ids = shown.split(" ").map(bookAt);
      const query = new URLSearchParams({ title, note, books: ids.join() });
      const imgUrl = `/pictures/banner/${look}/${width}x${height}?${query}`;
      const url = address || `/book/${ids[0]}`;
      return {
        typeName,
        title: `${title}：${note}`,
        imgUrl,
        url,
        adId: String(9001 + i),
        adImgUrl: imgUrl,
        adJumpUrl: `zqreader:/${url}`,
      };
    });

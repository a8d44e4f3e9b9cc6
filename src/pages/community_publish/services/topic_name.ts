/** What names and descriptions of topics may not hold; with punctuation they may hold more. */
const NARROW = /[^0-9a-zA-Z_,，?？\u4E00-\u9FFF\s+]/g;
const WIDE = /[^0-9a-zA-Z\u4E00-\u9FFF\s!-&(-/:-@[-`{-~·！¥…（）—《》？：“”【】、；‘’，。]/g;
/** Never, whatever else may be there. A full-width space may. */
const REFUSED = /[\\ ]/g;

/** The longest names. What is longer than a tag's can only be a topic. */
export const [TAG_LENGTH, TOPIC_LENGTH] = [6, 16];

export const DESCRIPTION_LENGTH = 25;

export const cleanTopicName = (text: string, allowPunctuation = false) =>
  text.replace(allowPunctuation ? WIDE : NARROW, "").replace(REFUSED, "");

export const cleanTopicDescription = (text: string) => cleanTopicName(text, true).replace(/[\r\n]/g, "");

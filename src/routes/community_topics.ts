/*
 * Gives the topic pages as lazy components, so their code loads when it is needed.
 */
import { lazyPage } from "#toolkit/lazy_page.tsx";

/**
 * One module holds both list screens, so loading one brings the other.
 */
const lists = () => import("#pages/community_topic/topic_list_screen.tsx");

/** The community's tags and topics. */
export const topics = {
  TabTopicListScreen: lazyPage(async () => (await lists()).TabTopicListScreen),
  TopicDetailScreen: lazyPage(
    async () => (await import("#pages/community_topic/topic_detail_screen.tsx")).TopicDetailScreen,
  ),
  TopicListScreen: lazyPage(async () => (await lists()).TopicListScreen),
};

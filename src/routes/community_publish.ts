import { lazyPage } from "#toolkit/lazy_page.tsx";

/** Everything for writing a post. */
export const publishing = {
  PickTopicScreen: lazyPage(
    async () => (await import("#pages/community_publish/pick_topic_screen.tsx")).PickTopicScreen,
  ),
  PostVideoScreen: lazyPage(async () => (await import("#pages/community_publish/post_video.tsx")).PostVideoScreen),
  SearchTopicScreen: lazyPage(
    async () => (await import("#pages/community_publish/search_topic_screen.tsx")).SearchTopicScreen,
  ),
  SendInvitation: lazyPage(async () => (await import("#pages/community_publish/send_invitation.tsx")).SendInvitation),
  TopicCreateScreen: lazyPage(
    async () => (await import("#pages/community_publish/topic_create_screen.tsx")).TopicCreateScreen,
  ),
  TopicCreateSearchScreen: lazyPage(
    async () => (await import("#pages/community_publish/topic_create_search_screen.tsx")).TopicCreateSearchScreen,
  ),
};

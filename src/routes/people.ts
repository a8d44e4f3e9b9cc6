import { lazyPage } from "#toolkit/lazy_page.tsx";

export const ModalMedal = lazyPage(async () => (await import("#pages/person/modal_medal.tsx")).ModalMedal);

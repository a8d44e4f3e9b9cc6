import { Toast } from "#core/modal/toast.tsx";

/** Where another service would be chosen. */
export const setupEnv = () => Toast.show("当前模式不支持切换环境");

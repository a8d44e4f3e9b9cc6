import type { ComponentProps } from "react";
import { Loaded } from "#components/page/loaded.tsx";
import { Toast } from "#core/modal/toast.tsx";

type LoadedRanksProps<T> = ComponentProps<typeof Loaded<T>>;

/** Waits for what there is to choose from. A reader who still waits hears when it does not come. */
export const LoadedRanks = <T,>(props: LoadedRanksProps<T>) => (
  <Loaded isPublic onFailure={() => Toast.show("获取榜单信息失败")} {...props} />
);

import { createContext, use } from "react";

/** Switches the store to the tab of this name; names of no tab change nothing. */
type GoToTab = (name: string) => void;

/** Given by the store screen to all that it shows. */
export const CurrentGoToTab = createContext<GoToTab>(() => {});

export const useGoToTab = () => use(CurrentGoToTab);

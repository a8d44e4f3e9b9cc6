/** The store's tabs for one kind of book each. */
export type CategoryName = "yqTab" | "caTab";

interface CategoryConfig {
  /** The kind, as the service counts it. */
  type: string;
  /** Behind the header and the ranks at the top. */
  bgColor: string;
  /** Of the names of the ranks at the top. */
  textColors: readonly string[];
  /** From one end of a tag to the other. */
  tagColors: readonly string[];
}

export const configs: Record<CategoryName, CategoryConfig> = {
  yqTab: {
    type: "1",
    bgColor: "#FFF6F8",
    textColors: ["#FF98C2", "#FF6188", "#FF6188"],
    tagColors: ["#FFEFF2", "#FFD8E0"],
  },
  caTab: {
    type: "2",
    bgColor: "#DAE5F2",
    textColors: ["#8FB3E2", "#537EB6", "#4673AE"],
    tagColors: ["#E8F0FA", "#DAE5F2"],
  },
};

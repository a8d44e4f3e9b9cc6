import type { Connectivity } from "../connectivity.ts";

/** What a reader has done or seen. All values are texts; what there is nothing to say of is left out. */
export interface AnalyticsEvent {
  /** Such as "zq_A_my_help": the kind, the page and the element. */
  event_id: string;
  /** "P": a page is seen. "A": an action, such as a tap. "E": an element is seen. */
  event_type?: string;
  pagename?: string;
  /** What the page is about, as the kind of its id and the id. */
  pdt?: string;
  pdid?: string;
  /** The element, and what that is about. */
  uiname?: string;
  dt?: string;
  did?: string;
  /** Its place in a list, and the part of the page. */
  rankid?: string;
  col?: string;
  /** The trace of a recommendation. */
  algr_id?: string;
  /** More, as JSON. */
  extend1?: string;
  [more: string]: string | undefined;
}

interface VideoPlay {
  videoId?: string;
  postId?: string;
  /** "width_height". */
  resolution: string;
  duration?: number;
  bitrate?: number;
  quality?: number;
  size?: number;
  fps?: number;
  frames?: number;
  /** How long it took until it played, or how long it stood still. */
  cost?: number;
  stutter?: number;
}

/** What "/monitor/report" brings, by its `dataType`. Times are in milliseconds. */
export interface Measurements {
  /** Until the first content of a page showed, or it was known that there is none. */
  "1": {
    pageName: string | null;
    fullName: string | null;
    startTime: number;
    time: number;
    showState: boolean;
    isLocalCache: boolean;
    isNetworkConnect: boolean;
    netType: Connectivity;
  };
  /** A request to the service. `buCode`: the code within its answer. Sizes are in bytes. */
  "2": {
    startPage: string | null;
    uri?: string;
    query: string;
    startTime: number;
    costTime: number;
    code?: number;
    buCode?: number;
    netType: Connectivity;
    requestSize: string | number;
    responseSize?: number;
  };
  /** A video that has begun to play, and one that had to wait in the middle. */
  "101": VideoPlay;
  "102": VideoPlay;
}

declare module "../contract.ts" {
  interface AppMethods {
    /** On iPhones the app may offer the function `native_bi_report(eventId, json)` to the page instead. */
    "bi.report"(record: AnalyticsEvent): void;
    /** An error that nobody has handled. */
    "exception.unCatch"(data: { exception: string; stack: string }): void;
  }
  interface AppPaths {
    /** A time for the app's performance monitoring; `content` is one of the `Measurements` as JSON. */
    "/monitor/report"(query: { dataType: keyof Measurements; content: string }): void;
  }
  interface AppChannels {
    /** The app's measuring of smoothness and memory. */
    "com.kostra.monitor.command": {
      /** Frames in a second, as the phone can show them. Asked once: from then on the module takes `jank_info`. */
      get_max_fps(): number;
      /** A frame has taken longer than `timeout`. */
      jank_detected(data: { level: number; timeout: number }): void;
    };
  }
  interface ModuleChannels {
    "com.kostra.monitor.command": {
      /** Such a frame, with what ran meanwhile. */
      jank_info(data: { level: number; timestamp?: number; callStacks: string[]; cpuUsage?: number }): void;
      /** The least and the most memory that the app has taken. */
      memory_usage_extremum(data: { min: number; max: number }): void;
    };
  }
}

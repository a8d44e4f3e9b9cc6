declare module "../contract.ts" {
  interface AppMethods {
    /** An event for the analytics service. */
    "bi.report"(record: object): void;
    /** An error that nobody has handled. */
    "exception.unCatch"(data: { exception: string; stack: string }): void;
  }
  interface AppPaths {
    /** A time for the app's performance monitoring; `content` is JSON. */
    "/monitor/report"(query: { dataType: string; content: string }): void;
  }
  interface AppChannels {
    /** The app's measuring of smoothness and memory. */
    "com.kostra.monitor.command": {
      get_max_fps(): unknown;
      jank_detected(data: { level: number; timeout: number }): void;
    };
  }
  interface ModuleChannels {
    "com.kostra.monitor.command": {
      jank_info(data: { level: number; timestamp?: number; callStacks: string[]; cpuUsage?: number }): void;
      memory_usage_extremum(data: { min: number; max: number }): void;
    };
  }
}

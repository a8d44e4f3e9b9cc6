import type { ReactNode } from "react";
import { pathComponents, queryParameters, type RouteParameters } from "./route_parse.ts";

export type TransitionType =
  | "native"
  | "nativeModal"
  | "material"
  | "materialFullScreenDialog"
  | "cupertino"
  | "cupertinoFullScreenDialog"
  | "fadeIn"
  | "inFromLeft"
  | "inFromRight"
  /** What lies below shows through. */
  | "none";

type Handler = (parameters: RouteParameters) => ReactNode;

export interface AppRoute {
  /** Segments that begin with ":" are named parameters. */
  path: string;
  handler: Handler;
  transitionType?: TransitionType;
  /** Wraps the page that the handler built. */
  pageWrapper?: (page: ReactNode) => ReactNode;
}

interface AppRouteMatch {
  route: AppRoute;
  parameters: RouteParameters;
}

const isParameter = (component: string) => component.startsWith(":");

/** The routes by their path's segments. A literal segment wins over a parameter at the same place. */
export class RouterTreeNode {
  readonly children = new Map<string, RouterTreeNode>();
  /** What follows a value. */
  parameter?: RouterTreeNode;
  route?: AppRoute;

  addRoute(route: AppRoute) {
    let node: RouterTreeNode = this;
    for (const component of pathComponents(route.path)) {
      node = isParameter(component)
        ? (node.parameter ??= new RouterTreeNode())
        : node.#childFor(component.toLowerCase());
    }
    node.route = route;
  }

  #childFor(component: string) {
    const child = this.children.get(component) ?? new RouterTreeNode();
    this.children.set(component, child);
    return child;
  }

  /** Path values are given as written, query values decoded; a path value wins over a query value. */
  matchRoute(url: string): AppRouteMatch | undefined {
    const found = this.find(pathComponents(url), []);
    if (!found) return undefined;
    const names = pathComponents(found.route.path).filter(isParameter);
    const bound = names.map((name, i) => [name.slice(1), [found.values[i]!]]);
    return { route: found.route, parameters: { ...queryParameters(url), ...Object.fromEntries(bound) } };
  }

  private find([component, ...rest]: string[], values: string[]): { route: AppRoute; values: string[] } | undefined {
    if (component === undefined) return this.route && { route: this.route, values };
    return (
      this.children.get(component.toLowerCase())?.find(rest, values) ??
      this.parameter?.find(rest, [...values, component])
    );
  }
}

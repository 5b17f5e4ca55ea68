import type { Route } from './route.ts';

interface Match {
  route: Route;
  params: Record<string, string>;
}

/** Finds the route for a request. In a path, a fixed segment has priority over a `{name}` at the same position. */
export class Router {
  private readonly entries: { route: Route; pattern: string[] }[];

  constructor(routes: Route[]) {
    this.entries = routes
      .map((route) => ({ route, pattern: route.path.split('/') }))
      .toSorted((a, b) => rank(a.pattern).localeCompare(rank(b.pattern)));
  }

  find(method: string, segments: string[]): Match | undefined {
    const withoutExtension = segments.map((segment, index) =>
      index === segments.length - 1 ? segment.replace(/\.json$/, '') : segment,
    );
    for (const { route, pattern } of this.entries) {
      const params = route.method === method ? match(pattern, withoutExtension) : undefined;
      if (params) return { route, params };
    }
    return undefined;
  }
}

/** Returns a path's decoded segments, or `undefined` if its percent-encoding is invalid. */
export function segmentsOf(path: string): string[] | undefined {
  try {
    return path
      .replace(/^\/|\/$/g, '')
      .split('/')
      .map(decodeURIComponent);
  } catch {
    return undefined;
  }
}

function rank(pattern: string[]): string {
  return pattern
    .map((part) => (part.endsWith('*}') ? '2' : part.startsWith('{') ? '1' : '0'))
    .join('');
}

function match(pattern: string[], segments: string[]): Record<string, string> | undefined {
  const last = pattern.at(-1) ?? '';
  const takesRest = last.endsWith('*}');
  if (takesRest ? segments.length < pattern.length : segments.length !== pattern.length) {
    return undefined;
  }
  const params: Record<string, string> = {};
  for (const [index, part] of pattern.entries()) {
    const segment = segments[index] ?? '';
    if (part.endsWith('*}')) params[part.slice(1, -2)] = segments.slice(index).join('/');
    else if (part.startsWith('{')) params[part.slice(1, -1)] = segment;
    else if (part !== segment) return undefined;
  }
  return params;
}

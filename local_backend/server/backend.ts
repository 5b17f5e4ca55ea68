import { Control } from './control.ts';
import { bareJson, Refusal, refused, type BackendResponse } from './backend_response.ts';
import type { Call } from './route.ts';
import { Router, segmentsOf } from './router.ts';
import { allRoutes } from '../routes/all_routes.ts';
import { Shop } from '../shop/shop.ts';
import { visitWebsite } from '../website/website.ts';

export type { Call, BackendResponse };

/**
 * True if the request comes from a frame, in which the app shows the shop's website. The response must then be a page
 * of the website, not the app itself.
 */
export const isInFrame = ({ headers }: Pick<Call, 'headers'>): boolean =>
  headers['sec-fetch-dest'] === 'iframe';

/** The back end without HTTP: takes a request and returns the response. */
export class Backend {
  readonly shop = new Shop();
  private readonly control = new Control(this.shop);
  private readonly router = new Router(allRoutes);

  async handle(call: Call): Promise<BackendResponse> {
    if (call.method === 'OPTIONS') return { status: 204, headers: {}, body: '' };
    const segments = segmentsOf(call.path);
    if (!segments) return refused(400, 'The path is not readable.');
    if (segments[0] === '_control') return this.control.handle(call, segments.slice(1).join('/'));

    return this.control.respond(call.method, segments.join('/'), () =>
      this.opensPage(call)
        ? visitWebsite(call, segments, this.shop)
        : this.callRoute(call, segments),
    );
  }

  /** True if the request is for a page of the website, and false if it is for a route. */
  private opensPage(call: Call): boolean {
    const isPageRequest =
      call.method === 'GET' && String(call.headers.accept).includes('text/html');
    return isInFrame(call) || (isPageRequest && !this.isDataRequest(call));
  }

  /** True if the request is for data, and false if a browser opens the URL as a page. */
  isDataRequest(call: Pick<Call, 'method' | 'path' | 'headers'>): boolean {
    const segments = segmentsOf(call.path);
    if (!segments) return true;
    if (segments[0] === '_control') return true;
    const match = this.router.find(call.method, segments);
    // A page and a route that needs a session can have the same path. The app sends a token with each request to the
    // route, so a request without a token is for the page.
    return match !== undefined && (!match.route.needsSession || !!call.headers.authorization);
  }

  private callRoute(call: Call, segments: string[]): BackendResponse {
    const match = this.router.find(call.method, segments);
    if (!match) return refused(404, `There is no call ${call.method} ${segments.join('/')}.`);
    const { route, params } = match;
    const request = { params, query: call.query, call, shop: this.shop };
    try {
      if (!route.needsSession) return route.handle(request);
      const customer = this.shop.customerOf(call.headers);
      if (!customer) return refused(401, 'Your session has ended. Please sign in again.');
      return route.handle({ ...request, customer });
    } catch (error) {
      if (error instanceof Refusal) return error.response;
      console.error(`${call.method} ${segments.join('/')} failed`, error);
      return bareJson(
        {
          error: 'Internal Server Error',
          exception: error instanceof Error ? error.name : 'Error',
          message: 'Something went wrong in our shop. Please try again.',
          path: `/${segments.join('/')}`,
          status: 500,
          timestamp: Date.now(),
        },
        500,
      );
    }
  }
}

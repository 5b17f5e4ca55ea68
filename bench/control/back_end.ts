import { demoCustomer } from '../../local_backend/shop/seed/customers';

export interface Wine {
  urlString: string;
  name: string;
  header: string;
  region: string;
  country: string;
  winemakerName?: string;
  winemakerUrl?: string;
  listPrice: number;
  sorvinPrice: number;
  recommendationScore: number;
  wouldBuyAgain: number;
  numberOfRatings: number;
}

const headers = new Headers();

export async function signIn(): Promise<void> {
  const { email, password } = demoCustomer;
  const body = new URLSearchParams({ customerEmail: email, password });
  const response = await (await fetch('/login', { method: 'POST', body })).json();
  headers.set('authorization', `JWTBearer ${response.responseData.token}`);
}

const getText = async (path: string): Promise<string> =>
  (await fetch(path, { headers, cache: 'no-store' })).text();

export const get = async (path: string) => JSON.parse(await getText(path)).responseData;

/** Makes a picture's URL unique for each launch, so that the browser doesn't load the picture from its cache. */
export const uncachedUrl = (url: string) =>
  `${url}${url.includes('?') ? '&' : '?'}start=${performance.timeOrigin}`;

export const picture = (url: string, type: string) => ({
  uri: uncachedUrl(`/content/assortment/${url}/background?type=${type}`),
});

export const money = (amount: number) => `£${amount.toFixed(2)}`;

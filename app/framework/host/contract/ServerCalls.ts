import type { TransportCallback } from './answers';

export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** Requests to the maker's server, which the host signs, and to others. */
export interface ServerCalls {
  httpRequest(method: HttpMethod, url: string, body: unknown, callback: TransportCallback): void;
  netApiRequest(method: HttpMethod, url: string, body: unknown, callback: TransportCallback): void;
  netOutApiRequest(method: HttpMethod, url: string, hostName: string, body: unknown, callback: TransportCallback): void;
  netOutMultipartRequest(
    method: HttpMethod,
    url: string,
    hostName: string,
    form: unknown,
    callback: TransportCallback,
  ): void;
  /** True when the host talks to the maker's demo server. */
  isDemo(): Promise<boolean>;
}

import { type HttpBackend, HttpErrorResponse, type HttpEvent, type HttpRequest, HttpResponse } from '@angular/common/http';
import type { Observable } from 'rxjs';
import { defer } from 'rxjs';
import type { LocalHost } from './local-host';

/**
 * What the API host answers, by method and path, for all queries or a certain one:
 *
 *     { 'GET /notes': documentOf([note]), 'GET /notes?page=2': documentOf([]), 'POST /notes': refusal(422, { errors: { title: ['Taken'] } }) }
 *
 * A function sees the request and is called for each.
 */
export type Answers = Record<`${'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'} /${string}`, unknown>;

class Refusal {
  constructor(
    readonly status: number,
    readonly error: unknown,
  ) {}

  get text(): string | undefined {
    return (this.error as { message?: string } | undefined)?.message;
  }
}

export const refusal = (status: number, error?: unknown): Refusal => new Refusal(status, error);

/** Stands in for the API host, behind the whole chain of interceptors. */
export class PlayedHost implements HttpBackend {
  readonly unanswered: string[] = [];
  private readonly requests: { name: string; sent: unknown }[] = [];

  constructor(
    private readonly url: string,
    private readonly answers: Answers,
    /** For all other requests. */
    private readonly host?: LocalHost,
  ) {}

  handle(request: HttpRequest<unknown>): Observable<HttpEvent<unknown>> {
    return defer(async () => {
      const address = decodeURIComponent(`${request.method} ${request.urlWithParams.replace(this.url, '')}`);
      const [name = '', query] = address.split('?');
      this.requests.push({ name, sent: request.body ?? Object.fromEntries(new URLSearchParams(query)) });

      const key = [address, name].find((each) => each in this.answers) as keyof Answers | undefined;
      const found = key ? this.answers[key] : (this.host?.answer ?? refusal(501, { message: 'not played' }));
      const body = typeof found === 'function' ? await found(request) : found;
      if (!key && body instanceof Refusal && body.status >= 500) this.unanswered.push(`${address} (${body.text})`);
      const { url } = request;
      if (body instanceof Refusal) throw new HttpErrorResponse({ ...body, url });
      // Each answer is a new one, as it would be on the way from a host.
      return new HttpResponse({ status: 200, url, body: structuredClone(body) });
    });
  }

  /** The bodies of the requests so far, and the queries of those without one. */
  sent(name: keyof Answers): unknown[] {
    return this.requests.filter((request) => request.name === name).map(({ sent }) => sent);
  }
}

type Fields = Record<string, unknown>;

/** A JSON:API answer of records as the client holds them, related ones included. A list is told with its pages. */
export function documentOf(records: object | readonly object[], meta: object = {}): object {
  if (!Array.isArray(records)) return { data: toResource('record', records as Fields), meta };
  const { length } = records;
  const pagination = { current_page: 1, per_page: length, count: length, total: length, total_pages: 1 };
  return { data: records.map((record) => toResource('record', record)), meta: { pagination, ...meta } };
}

function toResource(type: string, { id, ...fields }: Fields): object {
  const related = Object.entries(fields).filter(([, value]) => isRelated(value));
  const relationships = Object.fromEntries(
    related.map(([name, value]) => [
      name,
      { data: Array.isArray(value) ? value.map((each) => toResource(name, each)) : toResource(name, value as Fields) },
    ]),
  );
  const attributes = Object.fromEntries(Object.entries(fields).filter(([, value]) => !isRelated(value)));
  return { type, id: String(id), attributes, relationships };
}

const isRelated = (value: unknown): boolean =>
  Array.isArray(value) ? value.length > 0 && value.every(isRelated) : typeof value === 'object' && value !== null && 'id' in value;

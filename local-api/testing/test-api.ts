import { type IncomingHttpHeaders, type IncomingMessage, createServer, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createApi } from '../core/api';
import { DataFolder } from '../core/data';
import type { Part } from '../core/feature';
import { loadParts } from '../core/load-parts';

interface Answer {
  status: number;
  headers: IncomingHttpHeaders;
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- tests look into answers of every shape
  body: any;
}

/** A browser that visits the API: keeps its cookies, and its token once it has signed in. */
export class TestClient {
  token?: string;
  private readonly cookies = new Map<string, string>();

  constructor(
    readonly port: number,
    readonly host: string,
  ) {}

  readonly get = (path: string) => this.ask('GET', path);
  readonly post = (path: string, body?: unknown) => this.ask('POST', path, body);
  readonly put = (path: string, body?: unknown) => this.ask('PUT', path, body);
  readonly patch = (path: string, body?: unknown) => this.ask('PATCH', path, body);
  readonly delete = (path: string) => this.ask('DELETE', path);

  async signIn(name: string): Promise<this> {
    const { body } = await this.post('/auth/login', { email: `${name}@demo.test`, password: 'Demo-1234', fingerprint: 'test' });
    this.token = body.access_token;
    return this;
  }

  /** A body that is neither a text nor a form is sent as JSON. */
  async ask(method: string, path: string, body?: unknown, more: Record<string, string> = {}): Promise<Answer> {
    const form = body instanceof FormData ? new Response(body) : undefined;
    const type = form?.headers.get('content-type') ?? 'application/json';
    const headers: Record<string, string> = { host: this.host, 'content-type': type, ...more };
    if (this.token) headers['authorization'] = `Bearer ${this.token}`;
    if (this.cookies.size) headers['cookie'] = [...this.cookies].map((cookie) => cookie.join('=')).join('; ');
    const whole = form ? Buffer.from(await form.arrayBuffer()) : body;
    const content = typeof whole === 'string' || whole === undefined || Buffer.isBuffer(whole) ? whole : JSON.stringify(whole);
    // Node leaves it out of a DELETE, whose body then is none.
    if (content) headers['content-length'] = String(Buffer.byteLength(content));
    const sent = request({ port: this.port, method, path, headers, agent: false });
    sent.end(content);
    const answer = await new Promise<IncomingMessage>((resolve, reject) => sent.on('response', resolve).on('error', reject));
    const text = await answer
      .setEncoding('utf8')
      .toArray()
      .then((parts) => parts.join(''));
    for (const cookie of answer.headers['set-cookie'] ?? []) {
      const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(cookie)!;
      this.cookies.set(name, value);
    }
    const isJson = answer.headers['content-type']?.includes('json');
    return { status: answer.statusCode!, headers: answer.headers, body: isJson ? JSON.parse(text) : text };
  }
}

/**
 * The API with the accounts, the named features and some parts of a test's own. What it gives opens a browser: at a store of its own,
 * such as `client('t1')`, or at a whole host.
 */
export async function testApi(features: string[] = [], parts: Part[] = [], data = new DataFolder()) {
  const loaded = await loadParts((file) => import(file), [...new Set(['accounts', 'configuration', 'switches', ...features])]);
  const api = await createApi([...loaded, ...parts], data);
  const server = createServer(api.server.routing).on('upgrade', api.connect).listen(0).unref();
  const { port } = server.address() as AddressInfo;
  return (place = 'api.keystead.localhost') => new TestClient(port, place.includes('.') ? place : `api.${place}.keystead.localhost`);
}

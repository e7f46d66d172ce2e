import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { UserRole } from '@app/core/user/user-role';
import type { Call } from './call';
import { type Document, itemDocument, listDocument } from './document';
import { Refusal, forbidden } from './errors';
import type { Resource } from './feature';
import { type AllOptional, type Fields, type Sent, allOptional } from './fields';
import { readHost } from './host';
import { sentAttributes } from './sent-attributes';
import type { Row } from './store';
import { organizationTable } from './tables';
import { isStaff } from './user';

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export interface Access {
  /** Answers visitors as well. */
  readonly open?: boolean;
  readonly roles?: readonly UserRole[];
  /** The section whose rights a team member needs; the method says which one: view, create, edit or delete. */
  readonly section?: string;
  /** Answers accounts that are suspended, or whose organization is deactivated, as if they were not. */
  readonly evenLocked?: boolean;
  /** For staff alone, who see the rows of every account. */
  readonly backOffice?: boolean;
}

type Handler = (call: Call) => unknown;

/** What may be written through a resource's JSON:API address. */
export interface Writes<R extends Row, F extends Fields> {
  /** By the row's keys, also those of relations. A change may leave out any. */
  readonly fields?: F;
  readonly create?: (sent: Sent<F>, call: Call) => R;
  readonly change?: (row: R, sent: Sent<AllOptional<F>>, call: Call) => R;
  readonly remove?: (row: R, call: Call) => void;
}

const ACTIONS: Record<Method, string> = { GET: 'view', POST: 'create', PUT: 'edit', PATCH: 'edit', DELETE: 'delete' };

/** The addresses of one feature. A handler returns what is answered as JSON; nothing becomes `{}`. */
export class Routes {
  constructor(
    private readonly server: FastifyInstance,
    private readonly open: (request: FastifyRequest, access: Access) => Call,
  ) {}

  readonly get = this.method('GET');
  readonly post = this.method('POST');
  readonly put = this.method('PUT');
  readonly patch = this.method('PATCH');
  readonly delete = this.method('DELETE');

  /** A list at `path` and its items below, as JSON:API documents. */
  resource<R extends Row, F extends Fields>(
    path: string,
    resource: Resource<R>,
    { fields = {} as F, create, change, remove }: Writes<R, F> = {},
    access: Access = {},
  ): void {
    const rights = { section: resource.section, ...access };
    const document = (call: Call, row: R): Document => itemDocument(call, resource, row);
    this.get(path, rights, (call) => listDocument(call, resource));
    this.get(`${path}/:id`, rights, (call) => document(call, call.row(resource)));
    if (create) this.post(path, rights, (call) => document(call, create(sentAttributes(call, resource, fields), call)));
    if (change) {
      const changes = allOptional(fields);
      this.patch(`${path}/:id`, rights, (call) =>
        document(call, change(call.row(resource), sentAttributes(call, resource, changes), call)),
      );
    }
    if (remove) this.delete(`${path}/:id`, rights, (call) => remove(call.row(resource), call));
  }

  private method(method: Method) {
    return (path: string, ...rest: [Handler] | [Access, Handler]): void => {
      const handler = rest.at(-1) as Handler;
      const access = rest.length === 2 ? rest[0] : {};
      this.server.route({
        method,
        // "/contacts/:id" must not answer "/contacts/filter".
        url: path.replace(/:(id|\w+(?:_id|Id))\b/g, ':$1(^\\d+$)'),
        handler: async (request, reply) => answer(this.open(request, access), handler, reply, ACTIONS[method], access),
      });
    };
  }
}

async function answer(call: Call, handler: Handler, reply: FastifyReply, action: string, access: Access): Promise<unknown> {
  if (!access.open) allow(call, access, action);
  const answered = handler(call);
  // Awaited only where needed: a plain handler reads and writes without anybody in between. Another one changes rows after
  // its last `await`, or it undoes what others have changed meanwhile.
  const body = isPromise(answered) ? await answered : answered;
  call.land();
  return reply.headers(call.answerHeaders).send(body ?? {});
}

const isPromise = (value: unknown): boolean => typeof (value as Promise<unknown> | undefined)?.then === 'function';

function allow(call: Call, { roles, section, evenLocked, backOffice }: Access, action: string): void {
  const { me, store, asked } = call;
  if (!isStaff(me) && me.organization !== readHost(asked.host).organization) {
    throw forbidden('This account belongs to another organization.', 'organization.permissions.organization_restriction');
  }
  if (!evenLocked) {
    if (me.is_suspended) throw new Refusal(200, { suspended_account: true });
    const organization = store.all(organizationTable).find(({ key }) => key === me.organization);
    if (!organization?.is_enabled && !isStaff(me)) throw new Refusal(226, ['organization_deactivated']);
  }
  if ((backOffice && !isStaff(me)) || (roles && !roles.includes(me.role))) throw forbidden();
  if (section) call.demand(section, action);
}

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { ApiRecord, RelationsOf } from '@app/core/http/api-record';
import type { AdminSectionAccess } from '@app/core/permissions/admin-section-access';
import { UserRole } from '@app/core/user/user-role';
import { CompanyId } from '@frontend/global/company/company';
import type { Call } from './call';
import { itemDocument, listDocument } from './document';
import { Refusal, forbidden, isRefusal, notFound } from './errors';
import type { Resource } from './feature';
import { type AllOptional, type Fields, type Sent, allOptional } from './fields';
import { readHost } from './host';
import { listRecords } from './listing';
import { inTermsOfForm } from './merge';
import { type Personal, demandOneself } from './personal';
import { once } from './repetitions';
import { sentAttributes, sentRecord } from './sent-attributes';
import type { Row } from './store';
import { inPieces } from './turns';
import { hasOpenBrand, isOfHost, isStaff } from './user';

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
type Action = 'view' | 'create' | 'edit' | 'delete';

export interface Access {
  /** Answers visitors as well. */
  readonly open?: boolean;
  readonly roles?: readonly UserRole[];
  /** The section whose rights a team member needs. */
  readonly section?: string;
  /** Which of them, where the method doesn't say it: to archive by POST is an edit. */
  readonly action?: Action;
  /** Answers accounts that are suspended, or whose organization is deactivated, as if they were not. */
  readonly evenLocked?: boolean;
  /** Refused to staff who are signed in as that user. What signs or moves money they may still look at. */
  readonly isPersonal?: Personal;
  /** For staff alone, who see the rows of every account. */
  readonly backOffice?: boolean;
  /** Which of them: to view reads, all else manages. The entry of their sidebar names the same class. */
  readonly staff?: Pick<typeof AdminSectionAccess, 'view' | 'manage'>;
  /** Whatever holds for every organization is changed under the product's own alone. */
  readonly isCommon?: boolean;
  /** The most that a body may hold. Without it one, which is more than any form has. */
  readonly megabytes?: number;
}

type Handler = (call: Call) => unknown;

/** What may be written through a resource's address. */
export interface Writes<R extends Row, F extends Fields> {
  /** What may be sent, by the row's keys, also those of relations. A change may leave out any. */
  readonly fields?: F;
  readonly create?: (sent: Sent<F>, call: Call) => R;
  readonly change?: (row: R, sent: Sent<AllOptional<F>>, call: Call) => R;
  /** What a list leaves out is found by its address alone. */
  readonly isListed?: (call: Call) => (row: R) => boolean;
  /** `true` removes it with all that features keep of it. */
  readonly remove?: true | ((row: R, call: Call) => void);
}

const ACTIONS: Record<Method, Action> = { GET: 'view', POST: 'create', PUT: 'edit', PATCH: 'edit', DELETE: 'delete' };

/** Addresses that begin so serve these roles alone. */
const SIDES: Record<string, Access> = {
  landlord: { roles: [UserRole.Landlord, UserRole.LandlordAdmin] },
  tenant: { roles: [UserRole.Tenant] },
  owner: { roles: [UserRole.Owner] },
  professional: { roles: [UserRole.Professional] },
  admin: { backOffice: true },
};

/** How clients get and send the records of a resource. */
interface Form<R extends Row> {
  readonly list: (call: Call, from?: readonly R[]) => unknown;
  readonly item: (call: Call, row: R) => unknown;
  readonly sent: typeof sentRecord;
}

/** The relation to the record below which `path` lies: its key stands there. */
function ownerIn(path: string, { type, relations = {} }: Resource): { of: string; one: string } | undefined {
  const key = /:(\w+)/.exec(path)?.[1];
  if (!key) return undefined;
  for (const relation of Object.values(relations)) if ('one' in relation && relation.one === key) return relation;
  throw new Error(`${path}: no relation of "${type}" is kept by "${key}".`);
}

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

  /**
   * A list at `path` and its items below, as JSON:API documents. At "/houses/:houseId/keys" they are the keys of one house,
   * if a relation is kept by that key.
   */
  resource<R extends Row, D extends ApiRecord, F extends Fields>(
    path: string,
    resource: Resource<R, D>,
    writes: Writes<R, F> = {},
    access?: Omit<Access, 'action'>,
  ): void {
    const form: Form<R> = {
      list: (call, from) => listDocument(call, resource, from),
      item: (call, row) => itemDocument(call, resource, row),
      sent: sentAttributes,
    };
    this.serve(path, resource, form, writes, access);
  }

  /** Like `resource`, answering with plain records, together with those of some relations. */
  records<R extends Row, D extends ApiRecord, F extends Fields>(
    path: string,
    resource: Resource<R, D>,
    { include, ...writes }: Writes<R, F> & { readonly include?: readonly (keyof RelationsOf<D> & string)[] } = {},
    access?: Omit<Access, 'action'>,
  ): void {
    const form: Form<R> = {
      list: (call, from) => listRecords(call, resource, include, from),
      item: (call, row) => call.record(resource, row, include),
      sent: sentRecord,
    };
    this.serve(path, resource, form, writes, access);
  }

  private serve<R extends Row, F extends Fields>(
    path: string,
    resource: Resource<R>,
    { list, item, sent }: Form<R>,
    { fields = {} as F, isListed, create, change, remove }: Writes<R, F>,
    access: Omit<Access, 'action'> = {},
  ): void {
    const rights = { section: resource.section, ...access };
    const owner = ownerIn(path, resource);
    const ownerId = (call: Call) => call.row(call.registry.byType(owner!.of)!, Number(call.asked.params[owner!.one])).id;
    const rowsOf = (call: Call) => call.store.by<Row, 'id'>(resource, owner!.one as 'id', ownerId(call)) as readonly R[];
    const rowIn = (call: Call): R => {
      const row = call.row(resource);
      if (owner && row[owner.one as keyof R] !== ownerId(call)) throw notFound();
      return row;
    };
    const read = <Asked extends Fields>(call: Call, asked: Asked) =>
      sent(call, resource, asked, owner && Object.hasOwn(asked, owner.one) ? { [owner.one]: ownerId(call) } : {});

    this.get(path, rights, (call) => {
      const from = owner && rowsOf(call);
      return list(call, isListed ? (from ?? call.store.all(resource)).filter(isListed(call)) : from);
    });
    this.get(`${path}/:id`, rights, (call) => item(call, rowIn(call)));
    if (create) this.post(path, rights, (call) => item(call, create(read(call, fields), call)));
    if (change) {
      const changes = allOptional(fields);
      // Clients send whole records by PUT, and some fields by PATCH.
      for (const write of [this.put, this.patch]) {
        write(`${path}/:id`, rights, (call) => item(call, change(rowIn(call), read(call, changes), call)));
      }
    }
    const removal = remove === true ? ({ id }: R, call: Call) => call.removeWhole(resource, id) : remove;
    if (removal) this.delete(`${path}/:id`, rights, (call) => removal(rowIn(call), call));
  }

  private method(method: Method) {
    return (path: string, ...rest: [Handler] | [Access, Handler]): void => {
      const handler = rest.at(-1) as Handler;
      const access = { action: ACTIONS[method], ...SIDES[path.split('/')[1]!], ...(rest.length === 2 && rest[0]) };
      this.server.route({
        method,
        // "/contacts/:id" must not answer "/contacts/filter".
        url: path.replace(/:(id|\w+(?:_id|Id))\b/g, ':$1(^\\d+$)'),
        bodyLimit: (access.megabytes ?? 1) * 1024 * 1024,
        handler: async (request, reply) => {
          const call = this.open(request, access);
          try {
            return await answer(call, handler, reply, access);
          } catch (error) {
            throw call.places.size && isRefusal(error) ? new Refusal(error.status, inTermsOfForm(call.places, error)) : error;
          }
        },
      });
    };
  }
}

async function answer(call: Call, handler: Handler, reply: FastifyReply, access: Access): Promise<unknown> {
  if (!access.open) allow(call, access);
  const { body, headers } = await once(call, reply.request, async (keep) => {
    const answered = handler(call);
    // Awaited only where needed: a plain handler reads and writes without anybody in between. Another one changes rows after
    // its last `await`, or it undoes what others have changed meanwhile.
    const body = isPromise(answered) ? await answered : answered;
    const answer = { body: body ?? {}, headers: call.answerHeaders };
    keep(answer);
    call.land();
    return answer;
  });
  if (headers['content-range']) reply.code(206);
  const sent = inPieces(body);
  if (sent !== body) reply.type('application/json; charset=utf-8');
  return reply.headers(headers).send(sent);
}

const isPromise = (value: unknown): boolean => typeof (value as Promise<unknown> | undefined)?.then === 'function';

function allow(call: Call, { roles, section, action = 'view', evenLocked, isPersonal, backOffice, staff, isCommon }: Access): void {
  const { me, store, asked, session } = call;
  if (!isOfHost(call, me)) {
    throw forbidden('This account belongs to another organization.', 'organization.permissions.organization_restriction');
  }
  if (!evenLocked) {
    if (me.is_suspended && !session?.staffId) throw new Refusal(200, { suspended_account: true });
    if (!hasOpenBrand(me, store) && !isStaff(me)) throw new Refusal(226, ['organization_deactivated']);
  }
  if (isPersonal === 'account' || (isPersonal && asked.method !== 'GET')) demandOneself(call, isPersonal);
  if ((backOffice && !isStaff(me)) || (roles && !roles.some((role) => role === me.role))) throw forbidden();
  if (staff && !staff[action === 'view' ? 'view' : 'manage'](me.role)) throw forbidden();
  if (isCommon && action !== 'view' && readHost(asked.host).organization !== CompanyId.Keystead) {
    throw forbidden('Only the main organization can change this, at its own address.');
  }
  if (section) call.demand(section, action);
}

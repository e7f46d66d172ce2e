import { UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { contactFormLimits } from '@app/features/contacts/contact/api/contact-form-limits';
import type { SentAssignee } from '@app/features/maintenance/api/maintenance';
import {
  MaintenanceAvailableTime,
  MaintenanceConfig,
  MaintenanceResidencePet,
  MaintenanceStatus,
  Priority,
} from '@app/features/maintenance/api/maintenance-terms';
import type { Call } from '../../core/call';
import {
  type AllOptional,
  anything,
  choice,
  date,
  type Fields,
  idOf,
  list,
  maybe,
  nullable,
  numbersOf,
  optional,
  record,
  richText,
  type Sent,
  text,
  whole,
  yesNo,
} from '../../core/fields';
import { entries, nested } from '../../core/nested';
import { email } from '../contacts/contact-fields';
import { fileSent, filesSent } from '../files/row-files';

export const materialsSent = optional(
  nested('maintenance_request_material', { name: text(50), quantity: whole(1, 99_999_999) }, MaintenanceConfig.MAX_MATERIALS),
);

const shared = {
  title: text(MaintenanceConfig.MAX_TITLE),
  text: maybe(richText(MaintenanceConfig.MAX_TEXT)),
  category_id: idOf('maintenance_request_category'),
  priority: choice(numbersOf(Priority)),
  initiated_at: date,
  due: maybe(date),
  materials: materialsSent,
  available_on: optional(
    entries({ date, periods: list(choice(Object.values(MaintenanceAvailableTime))) }, MaintenanceConfig.MAX_AVAILABLE_DAYS),
  ),
  entry_allowed: optional(yesNo),
  residence_alarm_code: maybe(text(50, 0)),
  residence_pets: optional(list(choice(Object.values(MaintenanceResidencePet)))),
  files: filesSent,
  video: fileSent,
};

const line = maybe(text(200, 0));

const landlord = {
  ...shared,
  property_id: idOf('property'),
  unit_id: maybe(idOf('units')),
  equipment: optional(list(idOf('property_equipment'), MaintenanceConfig.MAX_EQUIPMENT)),
  tenants: optional(
    list(
      // Forms show more of a tenant than they change.
      record({ id: anything, item: record({ id: idOf('userClient'), name: anything, status: anything }), shared: yesNo }),
      MaintenanceConfig.MAX_TENANTS,
    ),
  ),
};

const tenant = {
  ...shared,
  property_id: whole(1, Infinity),
  unit_id: whole(1, Infinity),
  // The landlord knows where it is.
  property: anything,
};

const professional = {
  ...shared,
  property: record({
    name: line,
    address: record({
      street_address: text(200),
      city: line,
      state: line,
      zip: line,
      country: line,
      county: line,
      formatted_address: line,
    }),
  }),
  client: maybe(record({ id: nullable(idOf('userClient')) })),
};

/** What each role can say of a request. Owners only read. */
export const requestFields: Partial<Record<UserRole, Fields>> = {
  [UserRole.Landlord]: landlord,
  [UserRole.LandlordAdmin]: landlord,
  [UserRole.Tenant]: tenant,
  [UserRole.Professional]: professional,
};

const status = optional(choice(numbersOf(MaintenanceStatus)));

const assignee = optional(
  nullable(
    record({
      item: record({ id: whole(1, Infinity), email: maybe(email(contactFormLimits.email)) }),
      type: choice(Object.values(AssigneeType)),
      shared: yesNo,
    }),
  ),
);

/** What is said of a request that is there. */
export const workFields = ({ me }: Call): Fields => (UserRoleHelper.isLandlordStackRole(me.role) ? { status, assignee } : { status });

export interface SentWork {
  status?: MaintenanceStatus;
  assignee?: SentAssignee | null;
}

type Given<F extends Fields> = Partial<Sent<AllOptional<F>>>;

export type SentRequest = Given<typeof landlord> & Partial<Pick<Sent<typeof professional>, 'property' | 'client'>>;

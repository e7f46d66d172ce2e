/*
 * Rates how completely an organization is configured. A schema of nested groups names the keys to
 * check, and the host's answer gives a status for each key. From these the helper derives a
 * percentage with a button colour, and a tree of the same shape as the schema in which groups are
 * rated by their members.
 */
import { HealthCheckStatus } from './company-configuration';

interface HealthCheckItem {
  type: 'item';
  key: string;
  label: string;
}

interface HealthCheckGroup {
  type: 'group';
  label: string;
  items: readonly HealthCheckNode[];
}

export type HealthCheckNode = HealthCheckItem | HealthCheckGroup;
export type HealthCheckAnswer = Readonly<Record<string, string>>;

/**
 * Only a group can be partial; an item has one of the three statuses of the enum.
 */
type RatedStatus = HealthCheckStatus | 'partial';

export interface RatedNode {
  label: string;
  status: RatedStatus;
  items: readonly RatedNode[];
}

const item = (key: string, label: string): HealthCheckItem => ({ type: 'item', key, label });

/** What a brand can hardly do without. */
export const healthCheckSchema: readonly HealthCheckNode[] = [
  {
    type: 'group',
    label: $localize`General`,
    items: [
      item('name', $localize`Organization name`),
      item('general.emails.support', $localize`Support email`),
      item('general.phones.support', $localize`Support phone`),
    ],
  },
  {
    type: 'group',
    label: $localize`Brand`,
    items: [
      item('media.logo_icon', $localize`Square logo`),
      item('media.favicon', $localize`Favicon`),
      item('promo.home_url', $localize`Home page`),
    ],
  },
  { type: 'group', label: $localize`Payments`, items: [item('services.stripe.key', $localize`Payment key`)] },
];

/** In percent: below them the button warns. */
const [BAD, AVERAGE] = [50, 80];

export class CompanyHealthCheckHelper {
  static getHealthCheckKeys(schema = healthCheckSchema): string[] {
    // Goes down through groups of any depth; flatMap takes single keys and lists of keys alike, so
    // the result is flat.
    return schema.flatMap((node) => (node.type === 'item' ? node.key : CompanyHealthCheckHelper.getHealthCheckKeys(node.items)));
  }

  static getHealthCheckPercentage(statuses: HealthCheckAnswer, schema = healthCheckSchema): number {
    const keys = CompanyHealthCheckHelper.getHealthCheckKeys(schema);
    const valid = keys.filter((key) => statuses[key] === HealthCheckStatus.Valid);
    // Rounds to two decimals: 5 valid keys of the 7 give 7142.86, then 7143, then 71.43. An
    // invalid_config counts for nothing here, though it earns half a point in a group. The schema
    // must hold at least one key, as their number is the divisor.
    return Math.round((valid.length / keys.length) * 10_000) / 100;
  }

  static getHealthCheckFromSchema(statuses: HealthCheckAnswer, schema = healthCheckSchema): RatedNode[] {
    return schema.map((node): RatedNode => {
      if (node.type === 'item') return { label: node.label, status: statusOf(statuses[node.key]), items: [] };
      // Members are rated first, since the status of the group is made from theirs.
      const items = CompanyHealthCheckHelper.getHealthCheckFromSchema(statuses, node.items);
      return { label: node.label, status: CompanyHealthCheckHelper.getGroupStatus(items), items };
    });
  }

  static getGroupStatus(items: readonly Pick<RatedNode, 'status'>[]): RatedStatus {
    // One valid, one invalid_config and one invalid member score 1.5 of 3, so the group is
    // partial. A nested group that is itself partial has no entry and adds 0.
    const points: Partial<Record<RatedStatus, number>> = { [HealthCheckStatus.Valid]: 1, [HealthCheckStatus.InvalidConfig]: 0.5 };
    const score = items.reduce((all, { status }) => all + (points[status] ?? 0), 0);
    // Also the result for a group without members, which would otherwise pass as valid with 0 of
    // 0.
    if (!score) return HealthCheckStatus.Invalid;
    return score === items.length ? HealthCheckStatus.Valid : 'partial';
  }

  static getButtonColorByPercentage(percentage: number): 'danger' | 'primary' | 'warning' {
    // The limits belong to the better side: 50 is a warning and no longer danger, and 80 is
    // primary.
    if (percentage < BAD) return 'danger';
    return percentage < AVERAGE ? 'warning' : 'primary';
  }
}

/**
 * A key that the host left out, or a status unknown here, counts as invalid.
 */
const statusOf = (told: string | undefined): HealthCheckStatus =>
  told === HealthCheckStatus.Valid || told === HealthCheckStatus.InvalidConfig ? told : HealthCheckStatus.Invalid;

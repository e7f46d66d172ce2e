/*
 * Answers questions about an inspection from its data alone, without requests or state. Kind
 * decides most of them: the same item names another person and has other rules for signing,
 * depending on whether it is a move-in or a move-out.
 */
import type { Inspection, InspectionItem, InspectionSection } from './inspection';
import { InspectionCondition, InspectionStatus, InspectionType } from './inspection-terms';

export type ConditionStatistic = Partial<Record<InspectionCondition, number>>;

export class InspectionHelper {
  static readonly isPending = (status: InspectionStatus) => status === InspectionStatus.Pending;
  static readonly isReady = (status: InspectionStatus) => status === InspectionStatus.Ready;
  static readonly isExpired = (status: InspectionStatus) => status === InspectionStatus.Expired;
  static readonly isMoveIn = (type: InspectionType) => type === InspectionType.In;

  static getMoveOutInspection<Item extends { type: InspectionType }>(inspection: { items: readonly Item[] } | null): Item | undefined {
    return inspection?.items.find(({ type }) => type === InspectionType.Out);
  }

  /** Who has to complete it. Nothing for whoever may not see that person. */
  static getInspectedPerson({ type, inspection }: Pick<InspectionItem, 'type' | 'inspection'>): Inspection['client' | 'sender'] {
    // A move-in falls back from `client` to `recipient`, since each side is given the tenant in
    // another of the two fields.
    return InspectionHelper.isMoveIn(type) ? (inspection.client ?? inspection.recipient ?? null) : inspection.sender;
  }

  static getInspectedUser(item: Pick<InspectionItem, 'type' | 'inspection'>): string | undefined {
    return InspectionHelper.getInspectedPerson(item)?.name;
  }

  static getStatistic(sections: readonly Pick<InspectionSection, 'records'>[]): ConditionStatistic {
    const records = sections.flatMap((section) => section.records);
    const count = (condition: InspectionCondition) => records.filter((record) => record.condition === condition).length;
    // Conditions without records are counted as 0: two good records and a damaged one give `{
    // good: 2, fair: 0, damaged: 1 }`.
    return Object.fromEntries(Object.values(InspectionCondition).map((condition) => [condition, count(condition)]));
  }

  /** Without which it can't be signed: of a move-out inspection any one will do. */
  static getMissingSections<Section extends { key: string; records: readonly unknown[] }>(
    { type, required_sections }: { type: InspectionType; required_sections: readonly string[] },
    sections: readonly Section[],
  ): Section[] {
    // One record in any room empties the result. Without records all rooms come back, whatever
    // `required_sections` says.
    if (!InspectionHelper.isMoveIn(type)) return sections.some(({ records }) => records.length) ? [] : [...sections];
    // With kitchen and bathroom required and one record in the kitchen, the bathroom is left.
    return sections.filter(({ key, records }) => !records.length && required_sections.includes(key));
  }
}

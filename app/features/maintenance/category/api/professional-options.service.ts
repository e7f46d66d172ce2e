/*
 * Lists service pros with those who suit a request's category in front. The association service
 * says which services are wanted, the api brings the pros, and the two meet on each pro's
 * `category`.
 */
import { Injectable, inject } from '@angular/core';
import { ProfessionalApi, type ProfessionalOption } from '@app/features/contacts/professional/api/professional.api';
import { SystemCategoryType } from './system-category-type';
import { WorkorderCategoryAssociationService } from './workorder-category-association.service';

/** The landlord's service pros for legacy screens. */
@Injectable({ providedIn: 'root' })
export class ProfessionalOptionsService {
  private readonly professionalApi = inject(ProfessionalApi);
  private readonly workorderCategoryAssociationService = inject(WorkorderCategoryAssociationService);

  /** Those who do what the category of a request asks for are marked, and stand first. */
  async getProfessionalWorkorderData({ category_id, ...params }: { category_id?: number | null } = {}): Promise<
    (ProfessionalOption & { is_associated?: boolean })[]
  > {
    const type = SystemCategoryType.Pro;
    // Without a category nothing is wanted, so nobody is marked and the order stays as received.
    const services = category_id ? await this.workorderCategoryAssociationService.getCategoryAssociations({ category_id, type }) : [];
    const { list } = await this.professionalApi.getFilter({ take: 9999, ...params });
    const isWanted = ({ category }: ProfessionalOption) => services.some(({ id }) => id === category);
    // Both filters keep the order: if A, B and C have categories 1, 2 and 1, and 1 is wanted, the
    // result is A, C, B, with A and C as marked copies.
    return [...list.filter(isWanted).map((each) => ({ ...each, is_associated: true })), ...list.filter((each) => !isWanted(each))];
  }
}

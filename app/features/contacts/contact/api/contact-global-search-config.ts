/*
 * Turns a contact found by the global search into the address of its page. The role in system_type
 * picks the route class, and relation_id is passed to its View as the id. Clients have no case
 * here, so they end in the default branch, which logs an error.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { type GlobalSearchItem, GlobalSearchType, type GlobalSearchTypeConfig } from '@app/shell/search/global-search';
import { OwnerRoute, ProfessionalRoute, TenantRoute } from './contact-route';

function getContactUrl({ system_type, relation_id }: GlobalSearchItem): string {
  switch (system_type) {
    case UserClientRole.Tenant:
      return TenantRoute.View(relation_id);
    case UserClientRole.Professional:
      return ProfessionalRoute.View(relation_id);
    case UserClientRole.Owner:
      return OwnerRoute.View(relation_id);
    default:
      console.error(
        `There is no contact "${system_type}" subtype logic defined for GS. Please check Contact Global Search config for more info`,
      );
      return '';
  }
}

export const ContactGlobalSearchConfig: GlobalSearchTypeConfig = {
  [GlobalSearchType.Contacts]: { icon: 'ri-user-line', url: getContactUrl },
};

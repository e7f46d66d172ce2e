/*
 * Gathers three services through dynamic imports that run in parallel, and hands their classes,
 * not instances, to the legacy side under one module name. If one import fails, the whole bridge
 * is rejected.
 */
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

export const lateBridge = async (): Promise<LegacyBridge> => {
  const [{ ProfessionalCategoriesService }, { WorkorderCategoryAssociationService }, { ProfessionalOptionsService }] = await Promise.all([
    import('@app/features/professional-categories/api/professional-categories.service'),
    import('./category/api/workorder-category-association.service'),
    import('./category/api/professional-options.service'),
  ]);
  return {
    module: 'SharedWorkorderModule',
    services: { ProfessionalCategoriesService, ProfessionalOptionsService, WorkorderCategoryAssociationService },
  };
};

import type { Feature, Load } from '@app/core/portals/feature';
import type { Portal } from '@app/core/portals/portal';

/** That of the role, or a plain one as long as no feature brings it. */
export function homePage(features: readonly Feature[], portal: Portal | undefined): Load {
  const [page] = features.flatMap(({ home }) => (portal && home?.[portal]) ?? []);
  return page ?? (() => import('../plain/plain-home.component').then((file) => file.PlainHomeComponent));
}

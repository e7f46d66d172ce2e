import { BreadcrumbService } from './breadcrumb.service';

it('grows, corrects its end and starts over, each time as a new list', () => {
  const breadcrumbs = new BreadcrumbService();
  const first = breadcrumbs.crumbs;
  breadcrumbs.addLinkCrumb('Tenants', '/users/tenants', { page: 2 });
  breadcrumbs.addCrumb('Loading');
  breadcrumbs.updateLastLinkCrumb('Ann Lee');
  expect(breadcrumbs.crumbs.slice(1)).toEqual([
    { label: 'Tenants', type: 'link', url: '/users/tenants', params: { page: 2 } },
    { label: 'Ann Lee', type: 'link', url: undefined, params: {} },
  ]);
  expect(first).toHaveLength(1);
  breadcrumbs.clear();
  expect(breadcrumbs.crumbs).toEqual([{ label: 'Dashboard', type: 'state', state: 'home.main' }]);
});

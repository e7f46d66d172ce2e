/*
 * Checks the category tree as clients read it: the whole tree for a tenant, the flat list for
 * filters, and the kinds of equipment that go with a category. The tests sign in and read without
 * changing anything, so they lean on the seeded ids.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['maintenance', 'equipment', 'properties', 'contacts']);

interface Category {
  id: string;
  attributes: { name: string; level: number; parent_id: number | null; position: number };
}

it('tells everybody a tree in which each level ends with "Other"', async () => {
  const { data }: { data: Category[] } = (await (await client().signIn('tenant')).get('/workorders/categories')).body;
  // Ids arrive as strings but parent_id as a number or null, so both sides are turned into
  // strings. Null then matches as "null" and yields the main categories.
  const names = (parent: string | null) =>
    data.filter(({ attributes }) => String(attributes.parent_id) === String(parent)).map(({ attributes }) => attributes.name);
  expect(names(null)).toEqual(['Plumbing', 'Appliances', 'Household', 'Outdoors', 'Electrical', 'House exterior', 'Other']);
  const parents = data.filter(({ id }) => names(id).length);
  expect(parents.filter(({ id }) => names(id).at(-1) !== 'Other')).toEqual([]);
  // "Other" may stand without children, so it is left out here. A different category of level 2
  // without children would make the next line fail.
  const subCategories = data.filter(({ attributes }) => attributes.level === 2 && attributes.name !== 'Other');
  expect(subCategories.filter((category) => !parents.includes(category))).toEqual([]);
  expect(new Set(data.map(({ id }) => id)).size).toBe(data.length);
});

it('names for filters two levels, without what nobody can choose', async () => {
  const { list } = (await (await client().signIn('pm')).get('/workorders/categories/forFilter?levels=2')).body;
  const ids = list.map(({ id }: { id: number }) => id);
  expect([ids.includes(7), ids.includes(590), ids.includes(264)]).toEqual([false, true, false]);
});

it('suggests the equipment of a property that a category may be about', async () => {
  const pm = await client().signIn('pm');
  const kindsFor = async (asked: string) => {
    const { list } = (await pm.get(`/landlord/workorders/category_associations?type=EquipmentCategory&${asked}`)).body;
    return list.map(({ id }: { id: number }) => id);
  };
  // An issue of refrigerators, all appliances, pests.
  expect([await kindsFor('category_id=264'), await kindsFor('category_id=432')]).toEqual([[23], []]);
  expect(await kindsFor('category_id=2')).toContain(23);
  // Narrowed to property 1, the same category yields nothing, so the answer depends on the
  // equipment that is there.
  expect(await kindsFor('category_id=2&property_id=1')).toEqual([]);
});

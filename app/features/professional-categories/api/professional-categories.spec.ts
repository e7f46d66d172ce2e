/*
 * Checks the names and the order of the options against the real label tables, so a changed label
 * or number shows up here.
 */
import { ProfessionalCategory } from './professional-category';
import { ProfessionalCategoriesService } from './professional-categories.service';

/**
 * The service injects nothing, so it needs no TestBed.
 */
const service = new ProfessionalCategoriesService();
const { Cleaning, HomeServices, Other } = ProfessionalCategory;

// 37 comes as a string and gets no prefix; 85 is the Other of one category and does get one.
it.each([
  [101, false, 'Carpet Cleaning'],
  [101, true, 'Cleaning -> Carpet Cleaning'],
  ['37', true, 'Other'],
  [85, true, 'General providers -> Other'],
])('names %s (with its category: %s) "%s"', (id, withMain, name) => {
  expect(service.getSubcategoryName(id, withMain)).toBe(name);
});

it('offers services by name, what is none of them last', () => {
  const texts = (options: { value: string }[]) => options.map(({ value }) => value);
  expect(texts(service.getMainCategoryOptions()).at(-1)).toBe('Other');
  // By text, not by number: Debris Removal is 105 and still precedes Declutter and Organizing,
  // 104.
  expect(texts(service.getSubCategoryOptions(Cleaning))).toEqual([
    ...['Carpet Cleaning', 'Commercial Cleaning Services', 'Debris Removal', 'Declutter and Organizing', 'Exterior Surface Power-washing'],
    ...['House Cleaning', 'Steam Cleaning', 'Window Cleaning', 'Other'],
  ]);
  expect(service.getSubCategoryOptions(Other)).toEqual([]);
  expect(service.getMainCategoryBySubcategory('154')).toBe(HomeServices);
  expect(service.getAllCategoryOptions('/')[0]).toEqual({
    key: 101,
    value: 'Cleaning / Carpet Cleaning',
    group: 'Cleaning',
    html: 'Carpet Cleaning',
  });
  // Other appears once, as its own group.
  expect(service.getAllCategoryOptions().filter(({ group }) => group === 'Other')).toHaveLength(1);
});

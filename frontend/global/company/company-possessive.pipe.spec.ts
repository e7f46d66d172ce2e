import { Company, CompanyId } from './company';

it('speaks of the organizations as they speak of themselves', async () => {
  const organization = (name: string) => ({ host: `${name}.test`, name, short_name: name });
  const organizations = { [CompanyId.Keystead]: organization('Keystead'), [CompanyId.Dormly]: organization('Dormly Homes') };
  window.company = new Company(CompanyId.Dormly, organizations);
  const { CompanyPossessivePipe } = await import('./company-possessive.pipe');
  const pipe = new CompanyPossessivePipe();

  expect(['Keystead', 'Dormly Homes', 'dormly homes', 'Anna'].map((name) => pipe.transform(name))).toEqual([
    "Keystead's",
    "Dormly Homes'",
    "dormly homes's",
    "Anna's",
  ]);
});

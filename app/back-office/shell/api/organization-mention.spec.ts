/*
 * Tests the search for organization names with two configured ones, first on single texts and then
 * on a form. A name counts where a reader sees it, and not inside the tag of a link or picture.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { TestBed } from '@angular/core/testing';
import { AppConfigService } from '@app/core/config/app-config.service';
import { OrganizationMentionService } from './organization-mention.service';

function service(): OrganizationMentionService {
  const organizations = { keystead: { name: 'Keystead' }, dormly: { name: 'Dormly' } };
  TestBed.configureTestingModule({ providers: [{ provide: AppConfigService, useValue: { organizations } }] });
  return TestBed.inject(OrganizationMentionService);
}

it.each([
  ['a sentence', 'Welcome to DORMLY!', true],
  ['the text of a link', '<a href="https://x.test">Keystead</a>', true],
  ['an address', '<a href="https://keystead.test">Home</a>', false],
  ['a picture', '<img alt="Dormly" src="a.png">', false],
])('finds the name of an organization in %s: %s', (_where, text, isFound) => expect(service().hasCompanyName(text)).toBe(isFound));

it('looks at all fields of a form but those to skip', () => {
  // Only the text field holds a name. Skipping it leaves "Rent" to be searched, so the same form
  // gives true first and then false.
  const form = new FormGroup({ title: new FormControl('Rent'), text: new FormControl('Ask Keystead.') });
  const mentions = service();
  expect([mentions.hasFormCompanyName(form), mentions.hasFormCompanyName(form, ['text'])]).toEqual([true, false]);
});

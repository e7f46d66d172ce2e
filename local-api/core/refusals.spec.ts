/*
 * Sends values that have a meaning of their own in JavaScript, or that make no proper text, and
 * checks the status of each answer. A file is uploaded first, because two rows of the table need
 * its id and address.
 */
import { FileOther } from '@app/ui/services/media/file-other';
import { testApi } from '../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'equipment', 'exports', 'files', 'leases', 'properties']);
const landlord = await client().signIn('landlord');

const form = new FormData();
form.set('file', new File(['No noise'], 'rules.txt'));
const { id, file_url } = (await landlord.post(`/files?type=${FileOther.PropertyFile}`, form)).body;
const { pathname, search } = new URL(file_url);

/** Has a meaning in the language, where somebody reads it as a text or a number. */
const trap = { toString: 1 };

// Converting `trap` to a text or number throws a TypeError, as its `toString` can't be called. The
// new `base_name` ends in half of a surrogate pair, which is no character by itself.
it.each<[string, string, number, unknown?]>([
  ['PUT', '/property/1', 422, { avatar: { id: trap } }],
  ['PUT', '/property/1', 422, { custom_amenities: { removed: [trap] } }],
  ['PUT', '/property/1/owners', 422, { owners: 0 }],
  ['POST', '/landlord/transactions/discounts', 422, { transaction_id: 1001, amount: trap }],
  ['POST', '/exports/properties_csv', 422, { data: { type: 'user_export', attributes: { search: trap } } }],
  ['PUT', `/files/${id}`, 422, { base_name: 'Rules \ud83d' }],
  ['GET', `${pathname}/constructor${search}`, 404],
  ['GET', '/transactions?filter[status]=__proto__', 200],
  ['GET', '/properties?filter[search][toString]=1', 422],
])('%s %s answers with %d whatever %j means', async (method, path, status, body) => {
  expect((await landlord.ask(method, path, body)).status).toBe(status);
});

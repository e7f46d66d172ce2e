/*
 * Checks what a form sends after edits, and what it shows when a newer record arrives while edits
 * are pending. Each case loads the same house into a fresh form through layRecord, whose result is
 * the stored value that changesOf compares with. The first table edits and compares; the second
 * lays another record over the edited form before it does so. The last test follows a new entry
 * until it has its id.
 */
import { FormArray, FormControl, FormGroup } from '@angular/forms';
import { changesOf, together } from './form-changes';
import { FormRows } from './form-rows';
import { layRecord } from './lay-record';
import { listed } from './listed-fields';

interface Loan {
  id?: number;
  title: string;
  rate: number | null;
}

const roof = { id: 11, title: 'Roof', rate: 4 };
const lift = { id: 12, title: 'Lift', rate: 5 };
/**
 * The lists differ on purpose: loans and files have ids and tags are told apart by their own
 * values, but rooms have no id and prices repeat one, so these two are expected to travel whole.
 */
const house = {
  name: 'Oak House',
  street: '1 Oak Avenue',
  zip: '78704',
  unit: { rent: 900, size: 60 },
  phone_2: '11',
  phone_3: null as string | null,
  loans: [roof, lift],
  tags: ['pool', 'gym'],
  files: [
    { id: 1, name: 'a.pdf' },
    { id: 2, name: 'b.pdf' },
  ],
  rooms: [{ size: 3 }, { size: 4 }],
  prices: [1, 1],
};
type House = typeof house;

/**
 * No control holds the id, yet the tests expect it in the values of loaded rows and in what is
 * sent for them.
 */
const newLoan = (loan?: Loan) => new FormGroup({ title: new FormControl(loan?.title ?? ''), rate: new FormControl(loan?.rate ?? null) });

const newForm = () =>
  new FormGroup({
    name: new FormControl(''),
    ...together({ street: new FormControl(''), zip: new FormControl('') }),
    unit: new FormGroup({ rent: new FormControl<number | null>(null), size: new FormControl<number | null>(null) }),
    ...listed('more_phones', { phone_2: new FormControl<string | null>(null), phone_3: new FormControl<string | null>(null) }),
    loans: new FormRows(newLoan),
    tags: new FormControl<string[]>([]),
    files: new FormControl<House['files']>([]),
    rooms: new FormRows((room?: { size: number }) => new FormGroup({ size: new FormControl(room?.size ?? null) })),
    prices: new FormArray([new FormControl(0), new FormControl(0)]),
  });
type Form = ReturnType<typeof newForm>;

/** A form that has loaded the house. */
function open(record: object = house) {
  const form = newForm();
  // The form's own value serves as the former stored one, so nothing counts as entered and the
  // record fills all fields.
  const saved = layRecord(form, form.getRawValue(), record);
  return { form, saved };
}

const [first, second] = house.files;

// With roof removed and Pool pushed, the rows are lift and Pool. Lift is found by its id 12 and is
// unchanged; Pool has no id and place 1 held an entry with one, so it is added under 1; id 11 is
// missing, so it is removed. An undefined value is sent as null, because undefined means that
// nothing has changed.
it.each<[what: string, edit: (form: Form) => unknown, changes: object | undefined]>([
  ['nothing', () => undefined, undefined],
  ['nothing once a change is taken back', ({ controls }) => [controls.name.setValue('x'), controls.name.setValue('Oak House')], undefined],
  ['a field', ({ controls }) => controls.name.setValue('Elm House'), { name: 'Elm House' }],
  ['an emptied field', ({ controls }) => controls.name.reset(), { name: null }],
  ['a choice that is taken back', ({ controls }) => controls.name.setValue(undefined as never), { name: null }],
  ['no disabled field', ({ controls }) => [controls.name.setValue('x'), controls.name.disable()], undefined],
  ['a field of a group', ({ controls }) => controls.unit.patchValue({ rent: 950 }), { unit: { rent: 950 } }],
  ['fields that make sense together alone', ({ controls }) => controls.zip.setValue('78705'), { street: '1 Oak Avenue', zip: '78705' }],
  ['fields that are a list', ({ controls }) => controls.phone_3.setValue('22'), { more_phones: { added: { 1: '22' } } }],
  ['a changed entry', ({ controls }) => controls.loans.at(1).patchValue({ rate: 6 }), { loans: { changed: { 1: { id: 12, rate: 6 } } } }],
  [
    'a removed entry and a new one',
    ({ controls: { loans } }) => [loans.removeAt(0), loans.push(loans.create({ title: 'Pool', rate: 3 }))],
    { loans: { added: { 1: { title: 'Pool', rate: 3 } }, removed: [11] } },
  ],
  ['chosen values', ({ controls }) => controls.tags.setValue(['gym', 'bbq']), { tags: { added: { 1: 'bbq' }, removed: ['pool'] } }],
  ['an order', ({ controls }) => controls.files.setValue([second!, first!]), { files: { order: [2, 1] } }],
  [
    'records whose entries nothing tells apart',
    ({ controls }) => controls.rooms.at(1).patchValue({ size: 9 }),
    { rooms: [{ size: 3 }, { size: 9 }] },
  ],
  ['a list whose entries nothing tells apart', ({ controls }) => controls.prices.setValue([1, 2]), { prices: [1, 2] }],
])('sends %s', (_what, edit, changes) => {
  const { form, saved } = open();
  edit(form);
  expect(changesOf(form, saved)).toEqual(changes);
});

// Entries that are untouched here follow the newer record, so lift vanishes once others have
// deleted it. Sauna then takes place 1, and Pool moves from place 2 of the old list to place 2
// behind Sauna. For the phones, 11 was replaced by 22 here while others added 33: 33 moves up to
// the first field and 22 follows. The address keeps the zip that the user saw, 78704, so that no
// street is paired with a foreign zip.
it.each<[what: string, edit: (form: Form) => unknown, now: Partial<House>, shown: object, changes: object | undefined]>([
  ['what others have changed', () => undefined, { name: 'Elm House' }, { name: 'Elm House' }, undefined],
  [
    'what is entered, over what others have changed',
    ({ controls }) => controls.name.setValue('Ash House'),
    { name: 'Elm House', unit: { rent: 1, size: 2 } },
    { name: 'Ash House', unit: { rent: 1, size: 2 } },
    { name: 'Ash House' },
  ],
  [
    'an address as a whole',
    ({ controls }) => controls.street.setValue('2 Elm Road'),
    { street: '3 Ash Lane', zip: '10001' },
    { street: '2 Elm Road', zip: '78704' },
    { street: '2 Elm Road', zip: '78704' },
  ],
  [
    'entries of others beside those that are entered',
    ({ controls: { loans } }) => [loans.at(0).patchValue({ rate: 9 }), loans.push(loans.create({ title: 'Pool', rate: 3 }))],
    { loans: [roof, { id: 13, title: 'Sauna', rate: 2 }] },
    {
      loans: [
        { ...roof, rate: 9 },
        { id: 13, title: 'Sauna', rate: 2 },
        { title: 'Pool', rate: 3 },
      ],
    },
    { loans: { added: { 2: { title: 'Pool', rate: 3 } }, changed: { 0: { id: 11, rate: 9 } } } },
  ],
  ['no entry that is removed here', ({ controls }) => controls.loans.removeAt(0), {}, { loans: [lift] }, { loans: { removed: [11] } }],
  [
    'an entry that is changed here, though others have deleted it',
    ({ controls }) => controls.loans.at(0).patchValue({ rate: 9 }),
    { loans: [] },
    { loans: [{ ...roof, rate: 9 }] },
    { loans: { changed: { 0: { id: 11, rate: 9 } } } },
  ],
  [
    'phone numbers of both',
    ({ controls }) => controls.phone_2.setValue('22'),
    { phone_2: '11', phone_3: '33' },
    { phone_2: '33', phone_3: '22' },
    { more_phones: { added: { 1: '22' }, removed: ['11'] } },
  ],
  [
    'chosen values of both',
    ({ controls }) => controls.tags.setValue(['pool', 'gym', 'bbq']),
    { tags: ['gym', 'sauna'] },
    { tags: ['gym', 'sauna', 'bbq'] },
    { tags: { added: { 2: 'bbq' } } },
  ],
])('shows %s', (_what, edit, now, shown, changes) => {
  const { form, saved } = open();
  edit(form);
  // The old stored value tells what was entered here from what others changed. From then on the
  // changes are measured against the newer record, or their edits would be sent as the user's.
  const savedNow = layRecord(form, saved, { ...house, ...now });
  expect([form.getRawValue(), changesOf(form, savedNow)]).toEqual([{ ...house, ...shown }, changes]);
});

it('shows entries that were added here with the ids that they have got', () => {
  const { form } = open();
  const { loans } = form.controls;
  loans.push(loans.create({ title: 'Pool', rate: 3 }));
  // It has been sent.
  const saved = form.getRawValue();
  // Pool has no id in the form or in the saved value, so the two are matched by their place, 2,
  // and it doesn't count as added again.
  expect(changesOf(form, saved)).toBeUndefined();
  const pool = { id: 14, title: 'Pool', rate: 3 };
  // The row that is already there has to take over id 14; a second Pool beside it would fail the
  // comparison.
  layRecord(form, saved, { ...house, loans: [...house.loans, pool] });
  expect(loans.getRawValue()).toEqual([roof, lift, pool]);
});

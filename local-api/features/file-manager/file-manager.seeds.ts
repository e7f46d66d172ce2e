/*
 * Seeds stored files for two accounts, and a storage limit for one of them. The PM gets a single
 * spreadsheet at a property, while the merchant gets one PDF for each plan name, all of them at a
 * contact. Owner and place of a file are built from the same type and id, so change both together.
 * The spec relies on the tokens, sizes and number of these files.
 */
import { FileOther } from '@app/ui/services/media/file-other';
import { seeds } from '../../core/feature';
import { clients } from '../contacts/clients';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { properties } from '../properties/properties';
import { allowances } from './allowance';

const PM = 2;
const MAPLE_COURT = 102;
/** His tenant Ethan is a contact. */
const MERCHANT = 12;
const ETHAN = 96_001;

const SHEET = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';

/**
 * Eleven names make eleven files of 9,490,000 bytes: 104,390,000 of the 104,857,600 allowed, which
 * is 99.55%. Names, size and allowance hang together, as the spec expects that total and
 * percentage.
 */
const plans = ['Cellar', 'Ground floor', 'First floor', 'Second floor', 'Attic', 'Roof', 'Garden', 'Garage', 'Drains', 'Wiring', 'Heating'];

/** The merchant's storage is full. */
export const allowanceSeeds = seeds(allowances, () => [{ id: 1, accountId: MERCHANT, bytes: 100 * 1024 ** 2 }]);

/**
 * The ids stay within the pair of bounds: 95_000 for the sheet, then 95_010 to 95_020 for the
 * plans.
 */
export const managedFileSeeds = seeds(files, [95_000, 95_099], (seeded) => [
  {
    id: 95_000,
    token: 'meter-readings',
    accountId: PM,
    type: FileOther.PropertyFile,
    position: 0,
    name: 'Meter readings.xlsx',
    ext: 'xlsx',
    media: SHEET,
    size: 16_900,
    created_at: seeded.time(-3),
    content: 'meters.xlsx',
    owner: { type: properties.type, id: MAPLE_COURT },
    place: placeOf(properties.type, MAPLE_COURT, 'files'),
  },
  ...plans.map((name, index) => ({
    id: 95_010 + index,
    token: `plan-${index}`,
    accountId: MERCHANT,
    type: FileOther.UserFile,
    position: index,
    name: `${name}.pdf`,
    ext: 'pdf',
    media: 'application/pdf',
    size: 9_490_000,
    created_at: seeded.time(-20 - index),
    content: 'notice.pdf',
    owner: { type: clients.type, id: ETHAN },
    place: placeOf(clients.type, ETHAN, 'files'),
  })),
]);

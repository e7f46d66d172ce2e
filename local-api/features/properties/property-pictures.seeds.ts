import { ImageType } from '@app/ui/services/media/image-type';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { type FileRow, files } from '../files/stored-files';
import { type KeyRow, keys } from './keys';
import { type PropertyRow, properties, units } from './properties';

const FRONT = 0;

/** A house looks as large as it is. */
export const drawnHouse = (seeded: SeededRows, id: number, view: number, type: ImageType) =>
  drawnContent('house', [id, Math.min(12, Math.ceil(seeded.by(units, 'property_id', id).length / 3) + 1), view], type);

/** Most properties have a main picture, and every third a gallery besides. Some keys have a photo. */
export const pictureSeeds = seeds(files, (seeded) => {
  const drawn = { ext: 'jpg', media: 'image/jpeg', size: 96_000, created_at: seeded.time(-30) };

  const ofHouse = ({ id, accountId }: PropertyRow, view: number): FileRow => {
    const type = view === FRONT ? ImageType.PropertyAva : ImageType.PropertyImg;
    return {
      id: id * 10 + view,
      token: `house-${id}-${view}`,
      accountId,
      type,
      position: view,
      ...drawn,
      name: `${['Front', 'Evening', 'Entrance'][view]}.jpg`,
      owner: { type: properties.type, id },
      place: placeOf(properties.type, id, view === FRONT ? 'avatar' : 'gallery'),
      ...drawnHouse(seeded, id, view, type),
    };
  };
  const ofKey = ({ id, accountId }: KeyRow): FileRow => ({
    id: 5000 + id,
    token: `key-${id}`,
    accountId,
    type: ImageType.PropertyKeyImg,
    position: 0,
    ...drawn,
    name: 'Key.jpg',
    owner: { type: keys.type, id },
    place: placeOf(keys.type, id, 'avatar'),
    ...drawnContent('key', [id], ImageType.PropertyKeyImg),
  });

  const houses = seeded.all(properties).filter(({ id }) => id % 7);
  return [
    ...houses.flatMap((property) => (property.id % 3 ? [FRONT] : [FRONT, 1, 2]).map((view) => ofHouse(property, view))),
    ...seeded
      .all(keys)
      .filter(({ id }) => id % 3 === 1)
      .map(ofKey),
  ];
});

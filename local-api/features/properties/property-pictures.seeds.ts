import { ImageType } from '@app/ui/services/media/image-type';
import { seeds } from '../../core/feature';
import { houseContent } from '../files/drawn-houses';
import { placeOf } from '../files/row-files';
import { type FileRow, files } from '../files/stored-files';
import { type PropertyRow, properties, units } from './properties';

const FRONT = 0;

/** Most properties have a main picture, and every third a gallery besides. */
export const pictureSeeds = seeds(files, (seeded) => {
  const picture = ({ id, accountId }: PropertyRow, view: number): FileRow => {
    const type = view === FRONT ? ImageType.PropertyAva : ImageType.PropertyImg;
    const floors = Math.min(12, Math.ceil(seeded.by(units, 'property_id', id).length / 3) + 1);
    return {
      ...{ id: id * 10 + view, token: `house-${id}-${view}`, accountId, type, position: view },
      ...{ name: `${['Front', 'Evening', 'Entrance'][view]}.jpg`, ext: 'jpg', media: 'image/jpeg', size: 96_000 },
      ...{ created_at: seeded.time(-30), owner: { type: properties.type, id } },
      place: placeOf(properties.type, id, view === FRONT ? 'avatar' : 'gallery'),
      ...houseContent(id, floors, view, type),
    };
  };
  return seeded
    .all(properties)
    .filter(({ id }) => id % 7)
    .flatMap((property) => (property.id % 3 ? [FRONT] : [FRONT, 1, 2]).map((view) => picture(property, view)));
});

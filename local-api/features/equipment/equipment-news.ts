import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { FeedType } from '@app/features/feed/api/feed-type';
import { dailyNews } from '../feed/daily-news.part';
import { feedSubject } from '../feed/feed-subject.part';
import { fullAddress, properties, units } from '../properties/properties';
import { equipment } from './equipment';

const DAYS = 30;

export const endingWarranties = dailyNews((call) => {
  const { me, store, today } = call;
  for (const { id, accountId, life_time_warranty, property_id, unit_id, warranty_expiration_date } of store.by(
    equipment,
    'accountId',
    me.accountId,
  )) {
    if (life_time_warranty || warranty_expiration_date !== addDays(today, DAYS)) continue;
    const [property, unit] = [store.find(properties, property_id), store.find(units, unit_id)];
    call.notify({ accountId, section: 'properties', property_id }, FeedType.EquipmentWarranty, {
      equipment_id: id,
      has_property: !!property,
      property_name: property?.name,
      property_address: property && fullAddress(property),
      has_unit: !!unit,
      unit_name: unit?.name,
      count_days: DAYS,
    });
  }
});

export const equipmentSubject = feedSubject('equipment_id', (id, call) => call.seen(equipment, id) && {});

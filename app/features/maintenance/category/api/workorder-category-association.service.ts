/*
 * Answers which categories of another kind belong to a request's category. For service pros the
 * answer comes from the fixed table below, without a call; for the other kinds the server is
 * asked. Either way the caller gets a promise of a list.
 */
import { Injectable, inject } from '@angular/core';
import { withoutBar } from '@app/core/http/request-context';
import {
  ProfessionalCleaning as Cleaning,
  ProfessionalHandymanRepair as Handyman,
  ProfessionalHomeService as Home,
  ProfessionalPlumbing as Plumbing,
} from '@app/features/professional-categories/api/professional-category';
import { firstValueFrom } from 'rxjs';
import { LandlordMaintenanceApi } from '../../api/landlord-maintenance.api';
import { SystemCategoryType } from './system-category-type';

/** Who does what, by the categories of requests. */
const professionals: Readonly<Record<number, number>> = {
  194: Plumbing.PlumbersAndLeakDetection,
  264: Home.ApplianceRepair,
  339: Handyman.GeneralContractor,
  347: Handyman.RepairsAndEquipment,
  348: Cleaning.WindowCleaning,
  354: Handyman.RepairsAndEquipment,
  364: Handyman.FlooringContractors,
  370: Handyman.PaintingAndDrywall,
  387: Home.CabinetsAndRefinishing,
  400: Handyman.RoofingContractors,
  405: Home.Electricians,
  419: Cleaning.HouseCleaning,
  420: Cleaning.CarpetCleaning,
  421: Cleaning.SteamCleaning,
  427: Cleaning.DebrisRemoval,
  428: Handyman.PaintingAndDrywall,
  432: Home.PestControl,
  442: Home.Landscaping,
  461: Plumbing.PoolServices,
  470: Cleaning.HouseCleaning,
  485: Cleaning.CommercialCleaningServices,
  489: Home.SnowRemoval,
  527: Home.SecurityCamerasSurveillance,
  550: Home.HeatingAndAC,
  614: Cleaning.ExiteriorSurface,
  615: Handyman.Masonry,
  667: Handyman.GuttersAndDrainage,
};

/**
 * Taken from the api's method, so the two signatures cannot drift apart.
 */
type Params = Parameters<LandlordMaintenanceApi['getCategoryAssociations']>[0];

/** What other categories have to do with the category of a request, for legacy screens. */
@Injectable({ providedIn: 'root' })
export class WorkorderCategoryAssociationService {
  private readonly landlordMaintenanceApi = inject(LandlordMaintenanceApi);

  async getCategoryAssociations(params: Params): Promise<{ id: number; type?: SystemCategoryType }[]> {
    if (params.type !== SystemCategoryType.Pro) {
      // Takes the first answer as the result. The promise rejects if the call fails, and the
      // caller has to deal with that.
      return firstValueFrom(this.landlordMaintenanceApi.getCategoryAssociations(params, withoutBar()));
    }
    // The table's type promises a number for any key, but a category that is not listed gives
    // undefined.
    const id = professionals[params.category_id];
    // One entry at most: 264 gives `Home.ApplianceRepair`, and 265, which is not listed, gives an
    // empty list. Parents are not searched.
    return id ? [{ id, type: params.type }] : [];
  }
}

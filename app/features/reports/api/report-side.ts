import { inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';

/** By which the addresses of reports begin. Owners get what managers share with them. */
export type ReportSide = 'landlord' | 'owner';

/** Of the signed-in user. For a field of a service: signing in as somebody else begins a new page. */
export const reportSide = (): ReportSide => (inject(UserService).isOwner() ? 'owner' : 'landlord');

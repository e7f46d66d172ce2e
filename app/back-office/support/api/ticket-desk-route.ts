/**
 * Holds the addresses of the ticket pages for staff, so that links needn't spell them out; `View`
 * puts an id in, and 7 gives `/ticket/7/view`.
 */
type Id = number | string;

export class TicketDeskRoute {
  static readonly Main = '/ticket';
  static readonly Board = TicketDeskRoute.Main;
  static readonly Add = '/ticket/add';
  static readonly View = (id: Id) => `${TicketDeskRoute.Main}/${id}/view`;
}

export class TicketDetailsViewRoute {
  static readonly Main = '/ticket_details';
  static readonly Item = '/ticket_details/view';
}

export class TicketTagRoute {
  static readonly Main = '/tags';
}

export class TicketContributorRoute {
  static readonly Main = '/contributors';
}

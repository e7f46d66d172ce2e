/**
 * Builds the addresses of the support pages, one class for reading tickets and one for adding
 * them: `TicketRoute.View(7)` gives `/support/7`, while `/support/add` leads to the choice of
 * kind.
 */
type Id = number | string;

export class TicketRoute {
  static readonly Main = '/support';
  static readonly List = TicketRoute.Main;
  static readonly Scenario = '/support/add/scenario';
  static readonly View = (id: Id) => `${TicketRoute.Main}/${id}`;
}

export class SupportAddRoute {
  /** Asks which of the others it shall be. */
  static readonly Main = '/support/add';
  static readonly Idea = '/support/add/idea';
  static readonly Ticket = '/support/add/ticket';
  static readonly Wizard = TicketRoute.Scenario;
}

/** Lists that can be shown in lanes, by the key under which the choice is stored. */
export enum Swimlane {
  Equipment = 'equipment',
  PropertyKey = 'swimlane-property-key',
  Application = 'swimlane-application',
  Tenant = 'swimlane-tenant',
  FileManager = 'swimlane-file-manager',
  Screening = 'swimlane-screening',
  Inspection = 'swimlane-inspection',
  Maintenance = 'swimlane-maintenance',
  Report = 'swimlane-report',
}

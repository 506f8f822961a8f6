import { BaseStaticDataJson } from './BaseStaticDataJson';

/** An amount of an affair or of a gain. */
export interface RequirementValueRow {
  /** A `REQUIREMENT_TYPE`. */
  valueType: number;
  value: number;
  desc?: string;
}

export interface RequirementIncidentRow {
  ident: number;
  name: string;
  /** The word "value" in it stands for a number. */
  desc: string;
  quality: number;
  /** Required value, in the first entry. */
  Incident: RequirementValueRow[];
  ResultIncident: RequirementValueRow[];
}

/** The tasks and achievements of a child's city. */
export class RequirementIncidentJson extends BaseStaticDataJson<RequirementIncidentRow> {
  static readonly FILE_NAME = 'RequirementIncident';
  protected readonly topKey = 'Requirement';
}

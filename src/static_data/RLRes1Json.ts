import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface ResourceLandRow {
  ident: number;
  name: string;
  /** A `RedLandType`. */
  type: number;
  x: number;
  y: number;
  icon: string;
}

/** The huge and big resource lands of the new world. */
export class RLRes1Json extends BaseStaticDataJson<ResourceLandRow> {
  static readonly FILE_NAME: string = 'RLRes1';
  protected readonly topKey = 'Map';
}

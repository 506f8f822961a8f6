import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';

/** A country as a new player meets it. */
export interface RoleCountry {
  /** Number of the country on the server, which differs from the order here. */
  type: COUNTRY_TYPE;
  /** Lord's portrait, which may have to be mirrored. */
  lord: string;
  isMirrored?: boolean;
  flag: string;
  colour: number;
  /** Frames the heads of its generals. */
  frame: string;
  /** Famous generals, who speak for it. */
  generals: readonly number[];
  /** Possible companions of a new player. The server gets the index of the chosen one. */
  companions: readonly number[];
}

/** The countries by the numbers that they have while a role is made, also in the texts for it. */
export const COUNTRIES: Readonly<Record<number, RoleCountry>> = {
  1: {
    type: COUNTRY_TYPE.SHU,
    lord: 'images/General/liubei_large',
    isMirrored: true,
    flag: 'images/common/country/ui_country3',
    colour: 0x3ab683,
    frame: 'ui/arena/ui_d_957',
    generals: [502, 503, 504, 506, 508],
    companions: [14, 16, 17, 18, 20, 76],
  },
  2: {
    type: COUNTRY_TYPE.WEI,
    lord: 'images/General/caocao_large',
    flag: 'images/common/country/ui_country1',
    colour: 0x48a5ed,
    frame: 'ui/arena/ui_d_958',
    generals: [523, 524, 529, 526, 522],
    companions: [39, 40, 41, 75],
  },
  3: {
    type: COUNTRY_TYPE.WU,
    lord: 'images/General/sunquan_large',
    flag: 'images/common/country/ui_country2',
    colour: 0xe0523a,
    frame: 'ui/arena/ui_d_959',
    generals: [543, 544, 545, 548, 553],
    companions: [56, 57, 58, 59, 60],
  },
};

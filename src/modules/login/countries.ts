import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';

/** A country as a new player meets it. */
export interface RoleCountry {
  /** Its number on the server, which counts the countries in another order. */
  type: COUNTRY_TYPE;
  /** His portrait, which may have to look the other way. */
  lord: string;
  isMirrored?: boolean;
  flag: string;
  colour: number;
  /** Frames the heads of its generals. */
  frame: string;
  /** Famous generals, who speak for it. */
  generals: readonly number[];
  /** One of these goes with a new player: the server is told his place in the list, counted from 0. */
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

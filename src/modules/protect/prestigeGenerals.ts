import { Account } from '@/cache/account/Account';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { StaticData } from '@/static_data/StaticData';

/** A general who serves lords from some office on. */
export interface PrestigeGeneral {
  /** The number by which the server knows the offer. */
  readonly index: number;
  readonly generalInfo: GeneralRow;
  readonly officerName: string;
  readonly isReach: boolean;
  /** Whether he already serves the player. */
  readonly serves: boolean;
  /** Number of missing grades. */
  readonly missing: number;
}

/** Hears which of them has been chosen. */
export interface GeneralList {
  onGeneralSelected(entry: PrestigeGeneral): void;
}

/** Generals of the player's country who come with offices. */
export function prestigeGenerals(): PrestigeGeneral[] {
  const { prestigeInfo, countryId, general: generals } = Account.get().role;
  const { prestigeConfig, general } = StaticData.instance;
  const { official } = prestigeConfig;
  const held = prestigeConfig.getOfficerByExp(prestigeInfo?.exp ?? 0);
  const place = held ? official.indexOf(held) : -1;
  return official
    .filter(({ Recruit }) => Recruit)
    .flatMap((office, index) => {
      const offer = office.Recruit?.find(({ countryType }) => countryType === countryId);
      const generalInfo = general.getItemById(offer?.generalId ?? 0);
      const missing = Math.max(0, official.indexOf(office) - place);
      const isCalled = prestigeInfo?.recruits.includes(index) ?? false;
      const serves = isCalled || generals.getGeneralById(offer?.generalId ?? 0) !== undefined;
      const isReach = missing === 0;
      return generalInfo
        ? [{ index, generalInfo, officerName: office.name, isReach, serves, missing }]
        : [];
    });
}

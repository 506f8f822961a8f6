import { TipsSetting } from '@/cache/TipsSetting';

/** What the player on the stage has. */
export const samplePlayer = {
  level: 86,
  gold: 12_580,
  money: 12_586_000,
  food: 864_000,
  geste: 35_000,
  tipSetting: new TipsSetting(),
};

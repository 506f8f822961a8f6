import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { ConfidantData } from '@/static_data/ConfidantData';
import { getText } from '@/utils/getText';
import { nameOf } from './kidLook';

/** Occasions on which the mother speaks. */
type Moment = 'named' | 'school' | 'awake' | 'leave' | 'home' | 'purple';

/** Dialogue of the mother on an occasion, by her character; null without a wife. */
export function motherSays(moment: Moment, child: ChildData): ConfidantData | null {
  const mother = Account.get().role.confidant.getWifeData();
  const lines = getText(`child.mother.${moment}`, nameOf(child)).split('\n');
  const talkDesc = mother && lines[mother.temperaType - 1];
  return talkDesc
    ? Object.assign(new ConfidantData(), {
        name: mother.name,
        nameColor: mother.nameColor,
        filePath: mother.filePath,
        talkDesc,
      })
    : null;
}

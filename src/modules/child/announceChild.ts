import type { ChildData } from '@/cache/child/ChildData';
import { announce } from '@/core/common/announce';
import { ViewModule } from '@/core/enum/ViewModule';
import { signatureOf } from '@/modules/general/signatureOf';
import { figurePath } from '@/modules/general/skin/figurePath';
import { getText } from '@/utils/getText';
import { anyLine } from './anyLine';
import { motherSays } from './motherSays';

/** Stages whose end is announced: school, awakening, city and purple line. */
type Step = 'school' | 'awake' | 'city' | 'purple';
/** Comments of the mother on each of them. */
const MOTHER = { school: null, awake: 'awake', city: 'home', purple: 'purple' } as const;

/** Shows the child's new general, followed by the mother's comment. */
export function announceChild(child: ChildData, step: Step): void {
  const { name, quality, headFile, skillId, occId } = child;
  const occasion = MOTHER[step];
  const words = occasion && motherSays(occasion, child);
  announce(ViewModule.WON_VIEW, {
    title: getText(`child.won.${step}`),
    name,
    quality,
    picture: figurePath(headFile),
    shape: 'person',
    words: anyLine(`child.won.${step}.words`),
    skillId,
    signature: signatureOf(occId),
  });
  if (words) {
    announce(ViewModule.CONFIDANT_TALK_VIEW, words);
  }
}

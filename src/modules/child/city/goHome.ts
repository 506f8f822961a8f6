/*
 * Takes a child out of its city before the term is over. After the player agrees, leave sends the
 * requests and at once treats the child as being home, without waiting for the answer. If the
 * server refuses, the child's record is requested again to correct this.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { ask } from '@/core/common/ask';
import {
  CHILD_REBUILD_TYPE as Anew,
  CHILD_CITY_QUARTER as Quarter,
  CHILD_SECTION as Section,
} from '@/core/enum/ChildEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { homeGifts } from '@/rules/childCity';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';

/** Asks whether a child shall leave its city early, with the goods that it brings home. */
export function goHome(child: ChildData, quality: number): void {
  // In the first quarter there is only a warning, and no question.
  if (child.quarter === Quarter.ZERO) {
    warn('wifeandson.city.backhome2');
    return;
  }
  const { amber, sapphire, langyaJade } = homeGifts(quality, child.quarter);
  const comfort = child.redOut ? `\n${getText('wifeandson.city.backhome3')}` : '';
  MessageBox.Show(
    markedText('wifeandson.city.backhome1', amber, sapphire, langyaJade) + comfort,
    '',
    () => leave(child),
  );
}

/** Sends the request; a child that has been red before stays so. */
function leave(child: ChildData): void {
  const { pos, redOut } = child;
  const link = Connection.get();
  const look = () => link.send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
  // For a child that was red, the rebuild request goes out before the one that ends the stay.
  if (redOut) {
    const bAttri = Anew.PRACTICE;
    link.send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, { pos, bAttri });
  }
  // Set before the school view opens below, so that the view finds the child at its stage after
  // the return: twelve if it was red, otherwise nine.
  child.section = redOut ? Section.TWELVE : Section.NINE;
  child.resetRedChildData();
  ask(
    Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP,
    { pos },
    Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO,
    // A refused child is still in its city.
    { refusal: Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP, onRefusal: look },
  );
  link.send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO, { pos });
  UIManager.instance.hide(ViewModule.CHILD_CITY_VIEW);
  UIManager.instance.open(ViewModule.CHILD_SCHOOL_VIEW, child);
}

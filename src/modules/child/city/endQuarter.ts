/*
 * Ends a quarter of a child's city in two steps. The first refuses a last quarter with open digs,
 * or else asks with the price and a note on unused actions. After the player agrees, confirm
 * checks gold and then goods, and sends the request only if both suffice.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { ask } from '@/core/common/ask';
import { CHILD_CITY_QUARTER as Quarter } from '@/core/enum/ChildEnum';
import { HYPER_TEXT_TYPE, REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Protocol } from '@/network/protocol/Protocol';
import { NEXT_QUARTER_COST, quarterCosts } from '@/rules/childCity';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { cityRefusal } from '../refusals';

/** Asks whether the quarter shall end, with its price and the unused actions. */
export function endQuarter(child: ChildData, quality: number): void {
  // Quarters count from 0, so SEVEN is the eighth and last.
  const isLast = child.quarter === Quarter.SEVEN;
  if (isLast && child.getAffairVal(Value.LEFT_TREASURE_TIME) > 0) {
    warn('child.city.text2');
    return;
  }
  const costs = quarterCosts(quality);
  // Conditions that do not hold leave false in the list, which the filter drops before joining.
  // The price in goods is part of the text in any case.
  const lines = [
    child.getAffairVal(Value.ACTION) > 0 &&
      markedText(
        'wifeandson.city.text15',
        getText(isLast ? 'child.city.text4' : 'child.city.text5'),
      ),
    !hasFreeQuarter(child) && markedText('child.city.text6', NEXT_QUARTER_COST),
    markedText('wifeandson.city.text7', costs.amber, costs.sapphire, costs.langyaJade),
  ];
  MessageBox.Show(lines.filter(Boolean).join(''), '', () => confirm(child, costs));
}

function confirm(child: ChildData, costs: ReturnType<typeof quarterCosts>): void {
  const { gold, rewardResource: held } = Account.get().role;
  // Asked again, since the number of free quarters may have changed while the box was open. A free
  // quarter saves the gold but not the goods.
  if (!hasFreeQuarter(child) && gold < NEXT_QUARTER_COST) {
    warn('cities.battle.text120');
    return;
  }
  // A surplus counts as 0: with a price of 750 amber and 749 held the shortage is 1, and goods
  // held in plenty add nothing.
  const missing = [
    costs.amber - held.amber,
    costs.sapphire - held.sapphire,
    costs.langyaJade - held.langyaJade,
  ].map((short) => Math.max(0, short));
  if (missing.some(Boolean)) {
    UIManager.instance.showHyperText(
      markedText('child.city.text7', ...missing),
      HYPER_TEXT_TYPE.DIY,
    );
    return;
  }
  const { pos } = child;
  ask(
    Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER,
    { pos },
    Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER,
    cityRefusal(pos),
  );
}

const hasFreeQuarter = (child: ChildData): boolean => child.getAffairVal(Value.RESET_TIME) > 0;

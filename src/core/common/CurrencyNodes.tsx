/*
 * Lays out four chips of one form in a row and puts CurrencyBar on the node around them. That
 * component finds the numbers by node name and receives the taps by method name, so the texts
 * given here have to match it.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Align, Button, Picture, type PrefabHandler } from '@/engine';
import { Chip, Part, Text } from '@/theme';
import { CurrencyBar } from './CurrencyBar';

interface CurrencyProps {
  /** The name of its node, and of the number in it. */
  name: string;
  count: string;
  /**
   * Also picks the icon, whose file name ends in this value.
   */
  kind: Kind;
  click: PrefabHandler;
  /**
   * Middle of the chip. Steps of 172 leave gaps of 18 between chips 154 wide, and the last one
   * ends at 258 + 77 = 335, half the row's 670.
   */
  x: number;
}

const Currency = ({ name, count, kind, click, x }: CurrencyProps) => (
  <Chip name={name} size={[154, 34]} x={x}>
    <node size={[40, 40]} x={-65}>
      <Picture sizing="custom" path={`images/common/icon/res_${kind}`} />
    </node>
    <Text name={count} width={84} shrink x={4} />
    <node name="add_btn" size={[34, 34]} x={59}>
      <Part part="ui/kit/plusDisc" />
    </node>
    <Button click={click} />
  </Chip>
);

/** The player's gold, silver, merit and orders, for a head bar. */
export const CurrencyNodes = () => (
  <node name="currencies" size={[670, 40]} y={2}>
    <Align right={73} />
    <CurrencyBar />
    <Currency name="gold_btn" count="gold_count" kind={Kind.GOLD} click="_onChargeBtn" x={-258} />
    <Currency name="money_btn" count="money_count" kind={Kind.COIN} click="_onMoneyBtn" x={-86} />
    <Currency
      name="geste_btn"
      count="geste_count"
      kind={Kind.MILITARY}
      click="_onGesteBtn"
      x={86}
    />
    <Currency
      name="military_node"
      count="military_count"
      kind={Kind.ORDERS}
      click="_onMilitaryBtn"
      x={258}
    />
  </node>
);

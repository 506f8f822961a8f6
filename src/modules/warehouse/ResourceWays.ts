/*
 * Builds the list of ways for some goods and lays it over the buttons below the node. Buttons and
 * ways are tied by position alone: a tap brings the index of its button as text, and the way at
 * that index runs. Each show replaces the list, so an index counts for the goods shown last.
 */
import { ELITE_IDENT, REWARD_GOODS_TYPE, SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Component, type PointerInput } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { StaticData } from '@/static_data/StaticData';
import { CCUtil } from '@/utils/CCUtil';
import { forwardToUI } from '@/utils/forwardToUI';
import { getText } from '@/utils/getText';

interface Way {
  name: string;
  go: () => void;
}

/** The ways to more of some goods, a button each. */
export class ResourceWays extends Component {
  private _ways: readonly Way[] = [];

  show(goods: CostInfoData | null): void {
    this._ways = goods ? waysOf(goods) : [];
    this.node.active = this._ways.length > 0;
    // With two ways and three buttons, the first two get names and the third is hidden.
    for (const [index, button] of this.node.getComponentsInChildren(Button).entries()) {
      const way = this._ways[index];
      button.node.active = way !== undefined;
      if (way) {
        CCUtil.btnName(button, way.name);
      }
    }
  }

  onWay(_event: PointerInput, index: string): void {
    this._ways[Number(index)]?.go();
  }
}

function waysOf({ type, ident }: CostInfoData): Way[] {
  const stones: readonly number[] = Object.values(ELITE_IDENT);
  // These stones get one way of their own, and their forward entry is not read.
  if (type === REWARD_GOODS_TYPE.REINFORCED && stones.includes(ident)) {
    const go = () => UIManager.instance.open(ViewModule.ITEM_WAY_VIEW, ident, SWEEP_POP_TYPE.ELITE);
    return [{ name: getText('warehouse.elite'), go }];
  }
  const { types } = StaticData.instance;
  // Ids without type info are dropped, so the later ones move up a button.
  return (types.getCostTypeById(type)?.forward ?? '')
    .split(',')
    .map((id) => types.getTypeInfoById(id, 'Forward'))
    .filter((way) => way !== null)
    .map(({ ident: id, name }) => ({
      name,
      go: () => forwardToUI(id),
    }));
}

import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { addCopy, type Node, prefabRef, ref, ScrollView } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { ArmReinforcedItemLogic } from './ArmReinforcedItemLogic';
import { ArmReinforcedPropertyLogic, stepsMade } from './ArmReinforcedPropertyLogic';

/** Makes the best soldiers of a general still better. It stands in the place of the older overview's right half. */
export class ArmIntensifyLogic extends UIView {
  _preItem = prefabRef();

  private _list = ref(ScrollView, 'list');
  private _property = ref(ArmReinforcedPropertyLogic, 'property');

  private _generalId = 0;
  private _overview: Node | null = null;

  override init(generalId: number, overview: Node): void {
    this._generalId = generalId;
    this._overview = overview;
    this._list.content?.destroyChildren();
    const general = Account.get().role.general.getGeneralById(generalId);
    const rows = general ? startsOf(general).map((id) => this._addRow(id)) : [];
    rows[0]?.onTap();
  }

  /** Shows the first step that the general's soldiers have not made, or the last one. */
  onArmRebuildRowSelected({ soldierId }: ArmReinforcedItemLogic): void {
    const { reinforceSoldier } = StaticData.instance;
    const general = Account.get().role.general.getGeneralById(this._generalId);
    const chain = reinforceSoldier.getAllSoldierId(soldierId);
    const reached = general ? chain[stepsMade(general, chain)] : soldierId;
    this._property.init(this._generalId, reached, reinforceSoldier.getToSoldierId(reached));
  }

  onBack(): void {
    this.node.active = false;
    for (const name of ['current_arm', 'general_info']) {
      const part = this._overview?.find(name);
      if (part) {
        part.active = true;
      }
    }
  }

  private _addRow(soldierId: number): ArmReinforcedItemLogic {
    const row = addCopy(this._list.content, this._preItem, ArmReinforcedItemLogic);
    const name = StaticData.instance.soldier.getSoldierById(soldierId)?.name ?? '';
    row.init(name, soldierId, this);
    return row;
  }
}

/** First soldiers in the upgrade chains of a general's kinds, whatever skins they wear. */
function startsOf({ soldier_id_1, soldier_id_2 }: GeneralData): number[] {
  const { reinforceSoldier, soldier } = StaticData.instance;
  const chains = [soldier_id_1, soldier_id_2].map((id) =>
    reinforceSoldier.getAllSoldierId(soldier.getSoldierById(id)?.connectSoldier || id),
  );
  return [...new Set(chains.filter(({ length }) => length > 1).map(([start]) => start))];
}

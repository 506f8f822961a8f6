import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite, type Toggle, ToggleGroup } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** The rates of a soldier; each has a row of its name. */
const ATTACK_RATES = ['strengthAtkRate', 'leaderAtkRate', 'intellectAtkRate'] as const;
const DEFENCE_RATES = ['strengthDefRate', 'leaderDefRate', 'intellectDefRate'] as const;

/** The two kinds of soldiers whom the chosen general can lead, and what they are worth. One of them fights. */
export class GeneralSoldierInfoUI extends UIItem {
  private _soldiers = ref(ToggleGroup, 'selecteNode');
  private _descLb = ref(Label, 'descLb');
  private _infoNode = ref(Node, 'infoNode');

  private _generalData: GeneralData | null = null;

  override start(): void {
    const { GENERAL_GENERAL } = HEAD_MODULE_TYPE;
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onSelect, GENERAL_GENERAL);
    this.on(EventEnum.GENERAL_BATTLE_SOLDIER_UPDATE, () =>
      UIManager.instance.showHyperText(getText('soldier.change')),
    );
  }

  /** The player has chosen who fights. */
  onSoldierToggle(toggle: Toggle): void {
    const general = this._generalData;
    const soldier_id = this._soldierIds[this._soldiers.toggles.indexOf(toggle)];
    if (!general || !soldier_id || soldier_id === general.battle_soldier_id) {
      return;
    }
    general.battle_soldier_id = soldier_id;
    this._describe(soldier_id);
    Connection.get().send(Protocol.C_2_S_GENARAL_SET_BATTLE_SOLDIER, {
      general_id: general.id,
      soldier_id,
    });
  }

  private _onSelect({ select_node }: { select_node: GeneralHolder }): void {
    this._generalData = select_node.general_data;
    this._showSoldiers();
  }

  private _showSoldiers(): void {
    const { toggles } = this._soldiers;
    for (const [index, id] of this._soldierIds.entries()) {
      const soldier = StaticData.instance.soldier.getSoldierById(id);
      const { node } = toggles[index];
      showSoldier(node, soldier);
      if (id === this._generalData?.battle_soldier_id) {
        toggles[index].setSilently(true);
        this._describe(id);
      }
    }
  }

  private _describe(id: number): void {
    const { soldier, types } = StaticData.instance;
    const row = soldier.getSoldierById(id);
    this._descLb.text = row?.Content[0]?.content ?? '';
    for (const name of ATTACK_RATES) {
      const rate = row?.[name] ?? 0;
      this._showRate(name, rate, types.getAttackQuality(rate));
    }
    for (const name of DEFENCE_RATES) {
      const rate = row?.[name] ?? 0;
      this._showRate(name, rate, types.getRecoveryQuality(rate));
    }
  }

  private _showRate(name: string, rate: number, grade: { name: string; color: number }): void {
    const texts = { value: rate.toFixed(2), score: grade.name };
    for (const [part, text] of Object.entries(texts)) {
      const label = this._infoNode.find(`${name}/${part}`)?.getComponent(Label);
      if (label) {
        label.text = text;
        label.node.color = grade.color;
      }
    }
  }

  private get _soldierIds(): readonly number[] {
    const general = this._generalData;
    return general ? [general.soldier_id_1, general.soldier_id_2] : [];
  }
}

function showSoldier(toggle: Node, soldier: SoldierRow | null): void {
  const icon = toggle.find('soldier_icon')?.getComponent(Sprite);
  const name = toggle.find('soldier_name')?.getComponent(Label);
  if (icon && name && soldier) {
    StaticDataUtil.showAsyncImage(icon, VexaPath.IMAGES_SOLDIER_ICON + soldier.file.toLowerCase());
    name.text = soldier.name;
  }
}

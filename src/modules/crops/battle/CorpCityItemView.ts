/*
 * Fills a battle's list entry from its map row and the current opening state, and handles taps on
 * it. init draws the state of that moment, while onTap asks for it again and either passes the
 * battle to the host or explains the refusal.
 */
import { UIItem } from '@/core/common/UIItem';
import { CORP_BATTLE_TYPE_ENUM as Kind } from '@/core/enum/GameEnum';
import { Label, Node, Picture, ref } from '@/engine';
import type { ProtocolCorpBattle } from '@/network/protocol/ProtocolWorld';
import { CORP_OPEN_STATE as State } from '@/rules/corpsBattle';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { openStateNow } from './openStateNow';
import { timeOf } from './timeOf';

interface Host {
  onBattleSelected(battle: ProtocolCorpBattle, worldAreaId: number): void;
}

/**
 * Folder of the icon by kind of place; other kinds have none.
 */
const SIGNS: Record<number, string> = {
  [Kind.CITY]: 'city',
  [Kind.FARM]: 'farm',
  [Kind.MINE]: 'mine',
};
const FIRES = {
  [State.SIGN_IN]: 'cold',
  [State.NOT_OPEN]: 'smoking',
  [State.FIGHTING]: 'burning',
};
const WORDS = {
  [State.SIGN_IN]: 'corp.battle.open',
  [State.NOT_OPEN]: 'corp.battle.soon',
  [State.FIGHTING]: '',
};
/**
 * Has no entry for FIGHTING: onTap looks here only after ruling that state out.
 */
const REFUSALS = {
  [State.SIGN_IN]: 'corp.battle.text2',
  [State.NOT_OPEN]: 'dialog.pvp.text5',
};

/** List entry of a battle: its place, its time and whether it has begun. */
export class CorpCityItemView extends UIItem {
  private _icon = ref(Picture, 'icon');
  private _name = ref(Label, 'name/label');
  private _title = ref(Label, 'title/label');
  private _state = ref(Label, 'state');
  private _enter = ref(Node, 'enter');

  private _worldAreaId = 0;
  private _battle: ProtocolCorpBattle | null = null;
  private _host: Host | null = null;

  override init(worldAreaId: number, battle: ProtocolCorpBattle, host: Host): void {
    this._worldAreaId = worldAreaId;
    this._battle = battle;
    this._host = host;
    const row = StaticData.instance.worldMap.getItemById(worldAreaId);
    const state = openStateNow();
    // A missing row gives Number(undefined), which is NaN and matches no sign. A city open for
    // sign-in gets the path ui/scenes/beacons/beacon/city/cold.
    const sign = SIGNS[Number(row?.type)];
    this._icon.path = sign ? `ui/scenes/beacons/beacon/${sign}/${FIRES[state]}` : '';
    this._name.text = row?.name ?? '';
    this._title.text = getText('corp.battle.text1', String(battle.year), timeOf(battle));
    this._state.text = WORDS[state] && getText(WORDS[state]);
    this._enter.active = state === State.FIGHTING;
  }

  onTap(): void {
    // Read again because the state may have moved on since init drew the entry.
    const state = openStateNow();
    if (state !== State.FIGHTING) {
      warn(REFUSALS[state]);
    } else if (this._battle) {
      this._host?.onBattleSelected(this._battle, this._worldAreaId);
    }
  }
}

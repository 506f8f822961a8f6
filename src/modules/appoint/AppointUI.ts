/*
 * Fills the draw tab with pool panels and logs in turns, and turns the answers to draws into
 * toasts. An answer arrives as an event, but its prizes are read from the account's appoint model;
 * the request only tells whether the open ten-draw window will reveal them instead. Panels and
 * logs are tied together by callbacks set here: opened rules close the logs, and an opened log
 * closes the rules.
 */
import { Account } from '@/cache/account/Account';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { AppointType } from '@/core/enum/TavernEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Node, type PrefabElement, prefabRef, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_C2S_APPOINT_ITEM } from '@/network/protocol/ProtocolAppoint';
import { anyOf } from '@/utils/anyOf';
import { warn } from '@/utils/warn';
import { AppointLog } from './AppointLog';
import { AppointPanel } from './AppointPanel';
import { tellPrize } from './prizes';

/** Seconds until one of the keepers speaks to the player. */
const TALK_DELAY = 0.8;

/** The tab of the draws: three pools side by side, and a log at each edge. */
export class AppointUI extends UIItem {
  _silverPrefab = prefabRef();
  _goldPrefab = prefabRef();
  _finalPrefab = prefabRef();
  _leftLogPrefab = prefabRef();
  _rightLogPrefab = prefabRef();

  private _pools = ref(Node);

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_APPIONT_ITEM, this.appointItemAck);
  }

  override start(): void {
    const { BT_SILVER, BT_GOLD, BT_FINAL } = AppointType;
    const parts = [
      () => this._addPanel(BT_SILVER, this._silverPrefab),
      () => this._addPanel(BT_GOLD, this._goldPrefab),
      () => this._addPanel(BT_FINAL, this._finalPrefab),
      () => this._addLog(this._leftLogPrefab),
      () => this._addLog(this._rightLogPrefab),
    ];
    // The parts are closures, so a prefab is instantiated when its turn comes and not when the
    // list is built.
    fillInTurns(this, parts, 1, (add) => add());
    this.watch(Protocol.C_2_S_LOAD_APPOINT_INFO);
    this.scheduleOnce(() => this._greet(), TALK_DELAY);
  }

  /** A ten-draw tells of its prizes as it reveals them, unless the player has closed it meanwhile. */
  appointItemAck(request: Protocol_C2S_APPOINT_ITEM | null): void {
    if (request?.is_auto === 1 && UIManager.instance.getView(ViewModule.APPOINT_TEN)) {
      return;
    }
    const { items } = Account.get().role.appoint;
    for (const record of items) {
      tellPrize(record);
    }
    // An answer without prizes counts as a refusal; the loop above then had nothing to tell.
    if (items.length === 0) {
      warn('appoint.refused');
    }
  }

  private _addPanel(pool: AppointType, prefab: PrefabElement): void {
    const node = instantiate(prefab);
    const panel = node.getComponent(AppointPanel);
    if (panel) {
      // The panel gets its pool and its callback before its node joins the tree below.
      panel.init(pool);
      panel.onRulesOpened = () => this._closeLogs();
    }
    this._pools.addChild(node);
  }

  private _addLog(prefab: PrefabElement): void {
    const node = instantiate(prefab);
    const log = node.getComponent(AppointLog);
    if (log) {
      log.onOpened = () => this._closeRules();
    }
    this.node.addChild(node);
  }

  private _closeLogs(): void {
    // Looked up anew at each call, so logs that were added in a later turn are found too, and
    // those still to come do no harm.
    for (const log of this.node.getComponentsInChildren(AppointLog)) {
      log.close();
    }
  }

  private _closeRules(): void {
    for (const panel of this._pools.getComponentsInChildren(AppointPanel)) {
      panel.closeRules();
    }
  }

  /** Any of the keepers. */
  private _greet(): void {
    // Nobody speaks if there is no panel yet to pick from.
    anyOf(this._pools.getComponentsInChildren(AppointPanel))?.greet();
  }
}

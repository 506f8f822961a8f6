import { Account } from '@/cache/account/Account';
import { countTo } from '@/core/common/countTo';
import { ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { CrossRankInfo } from '@/network/protocol/ProtocolWorldBoss';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { WorldBossRankItemView } from './WorldBossRankItemView';

/** A strike of another lord of which the ranking has told. */
export interface LordStrike {
  readonly name: string;
  readonly hurt: number;
}

/** Today's damage ranking, with the player's own rank below. */
export class WorldBossRankView extends UIItem {
  _itemPrefab = prefabRef();
  /** Is told what others have done since the ranking was last told. */
  onStrikes: ((strikes: readonly LordStrike[]) => void) | null = null;

  private _list = ref(ReuseScrollCtl, 'list');
  private _empty = ref(Node, 'empty');
  private _ownRank = ref(Label, 'own/rank');
  private _ownName = ref(Label, 'own/name');
  private _ownHurt = ref(Label, 'own/hurt');

  private _entries: readonly CrossRankInfo[] = [];
  private _isKnown = false;
  /** 0 before the first strike. */
  ownRank = 0;

  get names(): string[] {
    return this._entries.map(({ name }) => name);
  }

  override onLoad(): void {
    super.onLoad();
    this._empty.active = false;
    this._ownName.text = Account.get().role.accName;
    const rows = new ScrollReuseData([], (node, entry) => {
      node.getComponent(WorldBossRankItemView)?.init(entry as CrossRankInfo);
    });
    rows.subItem = instantiate(this._itemPrefab);
    this.atEnd(() => rows.subItem?.destroy());
    this._list.createScroll(rows);
    this.hear(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO, this._onRankInfo);
  }

  private _onRankInfo({
    self_rank,
    self_hit_num,
    rank_info,
  }: Answers['S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO']): void {
    const strikes = this._isKnown ? this._strikesIn(rank_info) : [];
    this._isKnown = true;
    this._entries = rank_info;
    this.ownRank = self_rank;
    this._list.refreshScroll(rank_info);
    this._empty.active = rank_info.length === 0;
    // The new rank is shown after the fight, since it would reveal the result.
    Account.get().role.battle.tellAfter(() => {
      if (this.isValid) {
        this._showOwn(self_rank, self_hit_num);
      }
    });
    this.onStrikes?.(strikes);
  }

  private _showOwn(rank: number, hurt: number): void {
    this._ownRank.text = rank > 0 ? rank : getText('world.boss.battle.text09');
    countTo(this._ownHurt, hurt, (value) => inShort(value, 1));
  }

  /** New strikes, found by comparing the damage with the last list; a new day starts at 0. */
  private _strikesIn(entries: readonly CrossRankInfo[]): LordStrike[] {
    const { accName } = Account.get().role;
    const before = new Map(this._entries.map(({ name, value }) => [name, value]));
    return entries
      .filter(({ name }) => name !== accName && before.has(name))
      .map(({ name, value }) => ({ name, hurt: value - (before.get(name) ?? 0) }))
      .filter(({ hurt }) => hurt > 0);
  }
}

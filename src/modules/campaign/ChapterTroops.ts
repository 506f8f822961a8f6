import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import type { ScaleDrag } from '@/core/common/ScaleDrag';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIItem } from '@/core/common/UIItem';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import {
  CampaignNpcStateEnum,
  CampaignTypeEnum,
  NpcTypeEnum,
  TroopItemEnum,
} from '@/core/enum/CampaignEnum';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Node, type Point, prefabRef, ref, WrapMode } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { InstanceMapFile, MapObjectRow, MapTroopRow } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import type { Chapter } from './Chapter';
import { isFoughtAbove } from './isFoughtAbove';
import { NextFight } from './NextFight';
import { TroopPictures } from './TroopPictures';
import { TroopView } from './TroopView';

const { PASS, PLAYING, FUTURE_PLAY, HIDE } = CampaignNpcStateEnum;
const { NORMAL, HARD, ACTIVITY, SKILL_ACTIVITY, ELITE, SHI_BING } = CampaignTypeEnum;
/** Chapters in which every enemy is fought, whatever he stands for elsewhere. */
const ALL_FIGHT: readonly CampaignTypeEnum[] = [ELITE, ACTIVITY, SKILL_ACTIVITY];
/** Screens that cover the map during a fight. */
const COVERS = [
  ViewModule.PRE_FIGHT_VIEW,
  ViewModule.PRE_FIGHT_FORMATION_VIEW,
  ViewModule.BROKEN_FORMATION_VIEW,
  ViewModule.BATTLE_VIEW,
  ViewModule.BATTLE_RESULT_VIEW,
  ViewModule.TROOP_TEAM_VIEW,
] as const;

const ARROW_Z = 500;
/** The signs over further enemies who can be fought are smaller than over the first. */
const LESSER_ARROW = 0.66;
/** Seconds in which the map slides to who comes next, and where he comes to stand: between chat and menu. */
const SLIDE = 0.5;
const ASIDE = -30;
/** Seconds from the fall of an enemy until the light leaves him. */
const FALL = 1;
/** The player has tapped a troop for good this many seconds after its map has come. */
const TAP_DELAY = 0.0002;

/** The map until the first one has come. */
const NOBODY: InstanceMapFile = { background: '', Object: {}, Troop: {} };

/** The enemies of a chapter on its map, with signs over those who can be fought. */
export class ChapterTroops extends UIItem {
  _troopIconPrefab = prefabRef();

  /** The map's own control, which tells a tap from the end of a drag. */
  scaleDrag: ScaleDrag | null = null;

  private _pictures = ref(TroopPictures, '');
  private _nextFight = ref(NextFight, '');
  /** The next enemy's name. */
  private _plaque = ref(Node, 'next/plaque');

  private _chapter: Chapter | null = null;
  private _type = NORMAL;
  private _map = NOBODY;
  /** Next enemy; null when all are beaten. */
  private _next: TroopView | null = null;
  /** Against whom the player has gone last. */
  private _fought: TroopView | null = null;
  /** Has been beaten while something lay over the map. */
  private _fallen: TroopView | null = null;
  private readonly _npcNodeMap = new Map<number, Node>();
  /** Nodes of the chapter before, to be used again. */
  private readonly _npcNodeAry: Node[] = [];
  private readonly _arrowAry: SingleEffectNode[] = [];

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_BATTLE_DROPED_INFO, this._onFightEnd);
    this._plaque.on('touch-end', () => this._onTap(this._next?.node));
  }

  override onDestroy(): void {
    this._npcNodeMap.clear();
    for (const node of this._npcNodeAry) {
      node.destroy();
    }
  }

  /** Takes the troops of the former chapter off the map. */
  leave(): void {
    for (const troop of this._troops()) {
      troop.isLost = false;
    }
    for (const node of this._npcNodeMap.values()) {
      node.removeFromParent();
      this._npcNodeAry.push(node);
    }
    this._npcNodeMap.clear();
    this._map = NOBODY;
    this._next = null;
    this._fought = null;
    this._fallen = null;
    for (const arrow of this._arrowAry) {
      arrow.active = false;
    }
    this._nextFight.show(null, ORIGIN);
  }

  /** Puts the troops of a chapter on the map, and opens the one for which the player has come. */
  build(chapter: Chapter, type: CampaignTypeEnum, map: InstanceMapFile): void {
    this._chapter = chapter;
    this._type = type;
    this._map = map;
    this.refresh();
    this._slideToNext();
    this.showCampaignNpcPreFightView();
  }

  /** Brings all troops in line with whom the player has beaten. */
  refresh(): void {
    if (this._type === SHI_BING) {
      this._updateTroopShiBing();
    } else {
      this._updateTroopItem();
    }
    this._playArrow();
  }

  /** Brings all troops in line, and lets the player see who has fallen as soon as nothing lies over the map. */
  showFall(): void {
    const open = this._troops().filter(({ state }) => state === PLAYING);
    this.refresh();
    this._fallen = open.find(({ state }) => state === PASS) ?? this._fallen;
  }

  override update(): void {
    const { _fallen: fallen } = this;
    if (fallen && !COVERS.some((view) => UIManager.instance.getView(view))) {
      this._fallen = null;
      fallen.fall();
      this._nextFight.comeFrom(fallen.node.position, FALL);
      this.scheduleOnce(() => this._slideToNext(), FALL);
    }
  }

  /** Scrolls to the next enemy; after the last victory to the last one. */
  private _slideToNext(): void {
    const last = this._getNextNpc().at(-1);
    const target = this._next?.node ?? (last && this._npcNodeMap.get(Number(last.ident)));
    if (target) {
      const { node: map } = this;
      const aside = this._type === SHI_BING ? 0 : ASIDE;
      const place = { x: aside - target.x * map.scale, y: -target.y * map.scale };
      this.scaleDrag?.moveToTarget(place, map.position, SLIDE);
    }
  }

  /** Opens the troop that was asked for elsewhere, as if the player had tapped it. */
  showCampaignNpcPreFightView(): void {
    const { campaign } = Account.get().role;
    const node = this._npcNodeMap.get(campaign.showCampaignNpcId);
    if (node) {
      this.scheduleOnce(() => {
        campaign.showCampaignNpcId = 0;
        this._onTroopItem(node);
      }, TAP_DELAY);
    }
  }

  // Enemies on the map

  private _getNpcState(id: number): CampaignNpcStateEnum {
    const passed = Account.get().role.campaign.curPassNpcAry;
    if (passed.includes(id)) {
      return PASS;
    }
    const premise = premiseOf(this._map.Object[id]);
    if (premise === 0 || passed.includes(premise)) {
      return PLAYING;
    }
    const before = premiseOf(this._map.Object[premise]);
    return before === 0 || passed.includes(before) ? FUTURE_PLAY : HIDE;
  }

  /** Enemies that are beaten or can be fought, in the order of the way. */
  private _getShowNpcAry(): MapObjectRow[] {
    const npcs = Object.values(this._map.Object);
    return this._type === ELITE ? this._getEliteNpcAry(npcs) : this._getLayers(npcs);
  }

  /** Enemies of an elite chapter: the beaten ones and the next. */
  private _getEliteNpcAry(npcs: readonly MapObjectRow[]): MapObjectRow[] {
    const { curCampaignCount } = Account.get().role.campaign;
    const shown: MapObjectRow[] = [];
    for (const npc of npcs) {
      if (premiseOf(npc) === 0) {
        shown.unshift(npc);
      } else if (shown.length <= curCampaignCount) {
        shown.push(npc);
      }
    }
    return shown;
  }

  /** First those who stand at the beginning, then those behind each who has fallen. */
  private _getLayers(npcs: readonly MapObjectRow[]): MapObjectRow[] {
    const passed = Account.get().role.campaign.curPassNpcAry;
    const shown: MapObjectRow[] = [];
    let layer = npcs.filter((npc) => premiseOf(npc) === 0);
    while (layer.length > 0) {
      shown.push(...layer);
      const fallen = layer.map(({ ident }) => Number(ident)).filter((id) => passed.includes(id));
      layer = npcs.filter((npc) => fallen.includes(premiseOf(npc)));
    }
    return shown;
  }

  /** Enemies that can be fought next. Except in elite chapters they are among the shown ones. */
  private _getNextNpc(): MapObjectRow[] {
    const shown = this._getShowNpcAry();
    const { curCampaignCount } = Account.get().role.campaign;
    return this._type === ELITE ? shown.slice(curCampaignCount, curCampaignCount + 1) : shown;
  }

  // Troops

  private _updateTroopItem(): void {
    const behind = Object.values(this._map.Object).filter(
      ({ ident }) => this._getNpcState(Number(ident)) === FUTURE_PLAY,
    );
    for (const npc of new Set([...this._getShowNpcAry(), ...behind])) {
      this._placeTroop(npc, TroopItemEnum.NORMAL);
    }
  }

  private _updateTroopShiBing(): void {
    for (const npc of Object.values(this._map.Object)) {
      this._placeTroop(npc, TroopItemEnum.SHIBING);
    }
  }

  private _placeTroop(npc: MapObjectRow, troopType: TroopItemEnum): void {
    const id = Number(npc.ident);
    const node = this._npcNodeMap.get(id) ?? this._addNode(npc);
    const troop = viewOf(node);
    if (troop) {
      troop.troopType = troopType;
      troop.template = npc;
      troop.troopInfo = this._troopOf(npc);
      troop.state = this._getNpcState(id);
    }
  }

  /** The map's places are counted from its upper left corner. */
  private _addNode(npc: MapObjectRow): Node {
    const node = this._npcNodeAry.pop() ?? this._makeNode();
    const { width, height } = this.node;
    node.name = String(npc.ident);
    node.setPosition(npc.x - width / 2, height / 2 - npc.y);
    // Troops cover those further back, and none a sign.
    this.node.addChild(node, Math.round((ARROW_Z * npc.y) / (height + 1)));
    this._npcNodeMap.set(Number(npc.ident), node);
    return node;
  }

  private _makeNode(): Node {
    const node = instantiate(this._troopIconPrefab);
    node.on('touch-end', () => this._onTap(node));
    return node;
  }

  private _troops(): TroopView[] {
    return [...this._npcNodeMap.values()].map(viewOf).filter((troop) => troop !== null);
  }

  private _troopOf(npc: MapObjectRow): MapTroopRow | null {
    return this._map.Troop[Number.parseInt(`${npc.troops}`, 10)] ?? null;
  }

  // Signs and pictures

  /** Shows signs over all possible opponents, and a light at the next one. */
  private _playArrow(): void {
    const isMainLine = this._type === NORMAL || this._type === HARD;
    const open = this._troops().filter(
      ({ state, template }) =>
        state === PLAYING && !(isMainLine && Number(template?.type) === NpcTypeEnum.HIDE),
    );
    // Along the main road nobody needs a team: the way goes on without those who are only fought by one.
    this._next = open.find(({ template }) => !isMainLine || !template?.Legion) ?? null;
    for (const arrow of this._arrowAry) {
      arrow.active = false;
    }
    for (const [index, troop] of open.entries()) {
      const arrow = this._arrowAry[index] ?? this._makeArrow();
      arrow.position = troop.node.position;
      arrow.scale = troop === this._next ? 1 : LESSER_ARROW;
      arrow.play();
    }
    for (const troop of this._troops()) {
      troop.show(this._pictures.pictureOf(troop, this._type), troop === this._next);
    }
    const plates = this._troops().flatMap(({ plateBox }) => plateBox ?? []);
    this._nextFight.show(this._next?.template ?? null, this._next?.node.position ?? ORIGIN, plates);
  }

  private _makeArrow(): SingleEffectNode {
    const arrow = new SingleEffectNode();
    arrow.setAnchor(0.55, 0.1);
    arrow.sample = 10;
    arrow.load(`${VexaPath.EFFECT_UI}copy_arrow`, true, WrapMode.Loop, false);
    this.node.addChild(arrow, ARROW_Z);
    this._arrowAry.push(arrow);
    return arrow;
  }

  // Taps

  /** Opens a troop, unless the finger has moved the map. */
  private _onTap(node?: Node): void {
    if (node && this.scaleDrag?.state === InteractionStateEnum.NORMAL) {
      this._onTroopItem(node);
    }
  }

  private _onTroopItem(node: Node): void {
    const troop = viewOf(node);
    const { template: npc, troopInfo, troopType, state } = troop ?? {};
    if (!npc || !this._chapter) {
      return;
    }
    this._fought = troop;
    if (troopType === TroopItemEnum.SHIBING) {
      if (state === PLAYING && troopInfo && 'type' in this._chapter) {
        UIManager.instance.open(ViewModule.BROKEN_FORMATION_VIEW, this._chapter, npc, troopInfo);
      }
    } else if (state === FUTURE_PLAY && premiseOf(npc) !== 0) {
      this._tellPremise(npc);
    } else if (Number(npc.type) === NpcTypeEnum.HIDE && !ALL_FIGHT.includes(this._type)) {
      enterHidden(Number(npc.ident));
    } else if (state && troopInfo) {
      UIManager.instance.open(
        ViewModule.PRE_FIGHT_VIEW,
        this._chapter.ident,
        npc,
        troopInfo,
        state,
      );
    }
  }

  /** Marks an enemy who has beaten the player. */
  private _onFightEnd({ win_type }: Answers['S_2_C_BATTLE_DROPED_INFO']): void {
    if (
      this._fought &&
      win_type !== BattleResultEnum.WIN &&
      !isFoughtAbove(ViewModule.CAMPAIGN_VIEW)
    ) {
      this._fought.isLost = true;
      this.refresh();
    }
  }

  private _tellPremise(npc: MapObjectRow): void {
    const premise = this._map.Object[premiseOf(npc)];
    if (premise) {
      inform('campaign.text1', premise.name);
    }
  }
}

const ORIGIN: Point = { x: 0, y: 0 };

const premiseOf = (npc: MapObjectRow | undefined): number => Number(npc?.premiseObjectId ?? 0);

const viewOf = (node: Node): TroopView | null => node.getComponent(TroopView);

/** Opens the separate chapter behind a hidden entrance. */
function enterHidden(npcId: number): void {
  const row = StaticData.instance.campaign.getCampaignByBindObjectId(npcId);
  if (row) {
    Account.get().role.campaign.enterInstance(row.ident, NORMAL, true);
  }
}

/*
 * Puts walking figures on the city's map and opens a screen when one is tapped. Merchants and
 * patrols both pass through _add, which builds the node, equips it and sets it walking. Patrols
 * are also remembered in _patrol, so that a new list from the server changes only the figures that
 * differ.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import type { ScaleDrag } from '@/core/common/ScaleDrag';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { showModule } from '@/core/common/showModule';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, type Node, type Point, type PrefabElement, WrapMode } from '@/engine';
import type { PatrolNpcInfo } from '@/network/protocol/ProtocolPatrol';
import { BUSINESSMAN_CHAPTER } from '@/rules/businessman';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { NpcDirect, NpcMove } from './NpcMove';

const EXCHANGE_LEVEL = 50;
const SAMPLE = 5;

interface Walker {
  /** The end of the animation's name for each way that he can face. */
  looks: Partial<Record<NpcDirect, string>>;
  /**
   * Stands between the effect folder and an ending from `looks`: "smsr" facing down loads
   * "smsr_down", facing up plain "smsr".
   */
  anim: string;
  path: readonly Point[];
  onTap(): void;
  words?: string;
}

const BACK_AND_FRONT = { [NpcDirect.UP]: '', [NpcDirect.DOWN]: '_down' };
const ALL_ROUND = {
  [NpcDirect.UP]: '_up',
  [NpcDirect.DOWN]: '_down',
  [NpcDirect.LEFT]: '_left',
  [NpcDirect.RIGHT]: '_right',
};

/** People in the main city with an offer or a question. */
export class CityWalkers {
  private _patrol: { info: PatrolNpcInfo; walker: NpcMove }[] = [];

  constructor(
    private readonly _map: Node,
    private readonly _zIndex: number,
    private readonly _prefab: PrefabElement,
    private readonly _scaleDrag: ScaleDrag,
  ) {}

  /**
   * The conditions are checked at the moment of the call and merchants are not remembered, so each
   * further call adds another figure for every condition that holds.
   */
  addMerchants(): void {
    const { campaign, level } = Account.get().role;
    if (campaign.isPassInstance(BUSINESSMAN_CHAPTER)) {
      this._add({
        anim: 'smsr',
        looks: BACK_AND_FRONT,
        path: [
          { x: 146, y: 41 },
          { x: 408, y: 253 },
        ],
        words: 'maincity.dialog.text01',
        onTap: () => UIManager.instance.open(ViewModule.SECRET_BUSINESSMAN_VIEW),
      });
    }
    if (level >= EXCHANGE_LEVEL) {
      this._add({
        anim: 'nwg',
        looks: BACK_AND_FRONT,
        path: [
          { x: -313, y: -243 },
          { x: -28, y: -40 },
        ],
        words: 'maincity.nwg.tips',
        onTap: () => showModule(MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT),
      });
    }
  }

  /** Lets exactly those walk whom the server has named. */
  showPatrol(infos: readonly PatrolNpcInfo[]): void {
    // Shrinks to the newcomers as those already walking are struck off. With 1 and 2 walking and 2
    // and 3 named, 1 is removed, 2 walks on undisturbed and 3 is added.
    const missing = [...infos];
    // Loops over a copy because removePatrol splices the list itself; otherwise the entry after a
    // removed one would be skipped.
    for (const { info } of [...this._patrol]) {
      const index = missing.findIndex(({ ident }) => ident === info.ident);
      if (index < 0) {
        this.removePatrol(info.ident);
      } else {
        missing.splice(index, 1);
      }
    }
    for (const info of missing) {
      this._addPatrol(info);
    }
  }

  removePatrol(ident: number): void {
    const index = this._patrol.findIndex(({ info }) => info.ident === ident);
    // An ident without a figure is ignored.
    if (index >= 0) {
      const [{ walker }] = this._patrol.splice(index, 1);
      walker.node.destroy();
    }
  }

  private _addPatrol(info: PatrolNpcInfo): void {
    const row = StaticData.instance.patrol.getNpcInfo(info.ident);
    const path = Account.get().role.patrol.getPath(info.ident);
    // Without a table row or a path nobody appears. Nothing is recorded either, so the next
    // showPatrol tries again.
    if (!row || !path) {
      return;
    }
    const walker = this._add({
      anim: `patrol/npc${row.iconClass}`,
      looks: ALL_ROUND,
      path,
      onTap: () => UIManager.instance.open(ViewModule.PATROL_TALK_VIEW, info),
    });
    this._patrol.push({ info, walker });
  }

  private _add({ anim, looks, path, words, onTap }: Walker): NpcMove {
    const node = instantiate(this._prefab);
    const walker = node.getComponent(NpcMove)!;
    for (const [direct, ending] of Object.entries(looks)) {
      const effect = new SingleEffectNode();
      effect.sample = SAMPLE;
      effect.load(`${VexaPath.EFFECT_UI}${anim}${ending}`, true, WrapMode.Loop, false);
      // Object.entries gives the directions as strings, while addAnim is called with the number.
      walker.addAnim(Number(direct), effect);
    }
    for (const point of path) {
      walker.addPath(point);
    }
    walker.callback = () => {
      // A tap counts only while the map's drag state is NORMAL, so that moving the map by a figure
      // does not open a screen.
      if (this._scaleDrag.state === InteractionStateEnum.NORMAL) {
        onTap();
      }
    };
    walker.tipsCallback = words ? () => getText(words) : null;
    // Filters the map's children at each call, so name plates added later are found too.
    walker.findNames = () => this._map.children.filter(({ name }) => name === 'name_bg');
    this._map.addChild(node, this._zIndex);
    // Comes last, when animations, path and callbacks are set and the node hangs in the map.
    walker.toNextPoint();
    return walker;
  }
}

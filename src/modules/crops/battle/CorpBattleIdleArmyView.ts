import { UIItem } from '@/core/common/UIItem';
import { ease, Label, Node, Picture, type Point, ref, stopTweens, tween } from '@/engine';
import type { ProtocolCorpBattleAttackerData as Fighter } from '@/network/protocol/ProtocolWorld';
import { INK } from '@/theme';

const LETTERS = 4;
const WAY = 0.5;
const END = 0.3;
/** Distance from which a new fighter walks in. */
const FAR_OFF = 320;

/** Group of four soldiers that stands for one fighter in his lane. */
export class CorpBattleIdleArmyView extends UIItem {
  private _soldier = ref(Picture, 'soldier');
  private _own = ref(Node, 'own');
  private _words = ref(Node, 'words');
  private _name = ref(Label, 'words/player_name');
  private _buff = ref(Node, 'words/buff');
  private _atk = ref(Label, 'words/buff/atk');
  private _def = ref(Label, 'words/buff/def');

  private _member: Fighter | null = null;

  get memberName(): string {
    return this._member?.attack_name ?? '';
  }

  /** Mirrors the fighters of the far lane, and hides their strength. */
  setDefenceStatus(isFar: boolean): void {
    this._buff.active = !isFar;
    this._soldier.node.scaleX = isFar ? -1 : 1;
  }

  /** Moves the name into a layer above the soldiers of both armies. */
  liftWords(layer: Node): void {
    layer.addChild(this._words);
  }

  /** Places the group in its lane; groups further back are drawn behind. */
  stand({ x, y }: Point): void {
    for (const part of this._parts) {
      part.setPosition(x, y);
    }
    this.node.zIndex = -y;
  }

  /** Walks to a place; a new group comes from the edge of its side. */
  walk(place: Point, isNew: boolean): void {
    const { x, y } = this.node;
    if (!isNew && x === place.x && y === place.y) {
      return;
    }
    this.node.zIndex = -place.y;
    for (const part of this._parts) {
      stopTweens(part);
      if (isNew) {
        part.setPosition(place.x + Math.sign(place.x) * FAR_OFF, place.y);
      }
      tween(part).to(WAY, { x: place.x, y: place.y }, ease.sineOut).start();
    }
  }

  /** Plays the exit of a fighter who has lost or goes to rest. */
  leave(): void {
    for (const part of this._parts) {
      tween(part)
        .to(END, { opacity: 0 })
        .call(() => part.destroy())
        .start();
    }
  }

  private get _parts(): readonly Node[] {
    return [this.node, this._words];
  }

  /** Sets the weapons and colours of the four soldiers. */
  dress(men: string): void {
    this._soldier.path = `ui/scenes/corps_battle/idle/${men}`;
  }

  show(member: Fighter, isOwn: boolean): void {
    this._member = member;
    const letters = [...member.attack_name];
    this._name.text =
      letters.length > LETTERS ? `${letters.slice(0, LETTERS).join('')}…` : member.attack_name;
    this._name.node.color = isOwn ? INK.gain : INK.cream;
    this._own.active = isOwn;
    this.updateInspire(member.attack_level, member.defence_level);
  }

  updateInspire(attack: number, defence: number): void {
    if (this._member) {
      Object.assign(this._member, { attack_level: attack, defence_level: defence });
    }
    this._atk.text = String(attack);
    this._def.text = String(defence);
  }
}

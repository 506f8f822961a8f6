import { UIItem } from '@/core/common/UIItem';
import { Label, Node, Picture, ref } from '@/engine';
import type { ProtocolCorpBattleAttackerData as Fighter } from '@/network/protocol/ProtocolWorld';
import { INK } from '@/theme';

const LETTERS = 4;

/** Four men who stand for a member of a corps in its lane. */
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

  /** The far lane looks the other way and keeps its strength to itself. */
  setDefenceStatus(isFar: boolean): void {
    this._buff.active = !isFar;
    this._soldier.node.scaleX = isFar ? -1 : 1;
  }

  /** Names lie over the men of both armies. */
  liftWords(layer: Node): void {
    const { x, y } = this.node;
    layer.addChild(this._words);
    this._words.setPosition(x, y);
  }

  show(member: Fighter, men: string, isOwn: boolean): void {
    this._member = member;
    const letters = [...member.attack_name];
    this._name.text =
      letters.length > LETTERS ? `${letters.slice(0, LETTERS).join('')}…` : member.attack_name;
    this._name.node.color = isOwn ? INK.gold : INK.cream;
    this._own.active = isOwn;
    this._soldier.path = `ui/scenes/corps_battle/idle/${men}`;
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

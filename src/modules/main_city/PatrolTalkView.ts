/*
 * Shows a question with up to three answers, found in the static data by the person's ident, and
 * sends the chosen answer to the server. `init` must come before `start`, which looks up the row
 * by that ident.
 */
import { View } from '@/core/common/View';
import { Button, Label, ref, Sprite } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { PatrolNpcInfo } from '@/network/protocol/ProtocolPatrol';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CCUtil } from '@/utils/CCUtil';

/**
 * Counted from 1, as in the node names. The row's array starts at 0, so answer 3 reads
 * `Answer[2]`.
 */
const ANSWERS = [1, 2, 3];

/** Question of a person in the street; each answer has its own reward. */
export class PatrolTalkView extends View {
  private _name = ref(Label, 'panel/name');
  private _question = ref(Label, 'panel/question');
  private _portrait = ref(Sprite, 'panel/portrait/icon');

  private _ident = 0;

  override init(npc: PatrolNpcInfo): void {
    this._ident = npc.ident;
  }

  override start(): void {
    super.start();
    const row = StaticData.instance.patrol.getNpcInfo(this._ident);
    if (!row) {
      return;
    }
    this._name.text = row.name;
    this._question.text = row.Content[0]?.content ?? '';
    showAsyncImage(this._portrait, picturePath(row.icon));
    for (const answer of ANSWERS) {
      const button = this.node.find(`panel/answers/answer_${answer}`)?.getComponent(Button);
      const text = row.Answer[answer - 1]?.content;
      if (button) {
        // A row with fewer answers hides the buttons left over.
        button.node.active = text !== undefined;
        CCUtil.btnName(button, text ?? '');
      }
    }
  }

  onAnswer(_event: unknown, answer: string): void {
    // The answer arrives as text and goes out as a number, still counted from 1: "2" becomes 2.
    const selectId = Number(answer);
    Connection.get().send(Protocol.C_2_S_PATROL_NPC_REWARD, { npcId: this._ident, selectId });
    this.disposeSelf();
  }
}

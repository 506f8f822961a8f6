/*
 * Shows the stage of the competition as a row of small pictures, with its emblem, round number and
 * countdowns. The work is split by how often it changes: refresh rebuilds the pictures and
 * switches the blocks, while tick just rewrites the times and the phase. Both read the shared
 * Competition instance and keep no state of their own, so a change of stage needs a new refresh.
 */
import { Competition } from '@/cache/competition/Competition';
import { VexaPath } from '@/config/VexaPath';
import { CompetitionStatus, RoundStage } from '@/core/enum/CompetitionEnum';
import { Component, Label, Node, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';

const SIGNS = `${VexaPath.UI}common/d/`;

/** Pictures of digits have the same room as those of words, and need half of it. */
const DIGIT = 'd1209';
/**
 * Top64 has one word and two digits, so its slots take 38 + 21 + 21 = 80 in width, without any
 * spacing.
 */
const WIDTH = { digit: 21, word: 38 } as const;

/** The pictures of the stages' names, from the last one to the first. */
const STAGES: Readonly<Record<CompetitionStatus, readonly string[]>> = {
  [CompetitionStatus.Close]: [],
  [CompetitionStatus.Final]: ['d1210_03', 'd1210_07'],
  [CompetitionStatus.Top4]: ['d1210_03', 'd1210_07', 'd1210_06'],
  [CompetitionStatus.Top8]: ['d1210_05', 'd1209_08'],
  [CompetitionStatus.Top16]: ['d1210_05', 'd1209_06', 'd1209_01'],
  [CompetitionStatus.Top32]: ['d1210_05', 'd1209_02', 'd1209_03'],
  [CompetitionStatus.Top64]: ['d1210_05', 'd1209_04', 'd1209_06'],
  [CompetitionStatus.Top128]: ['d1210_05', 'd1209_08', 'd1209_02', 'd1209_01'],
  [CompetitionStatus.First]: ['d1210_03', 'd1210_02', 'd1210_01'],
};

/** The plaque at the head: the stage, its round, and how long that will last. */
export class CompetitionTitle extends Component {
  private _titleSign = ref(Sprite, 'emblem');
  private _roundName = ref(Node, 'round_name');
  private _roundNum = ref(Sprite, 'right/num');
  private _round = ref(Node, 'right');
  private _signUp = ref(Node, 'sign_up');
  private _over = ref(Node, 'over');
  private _countDown = ref(Label, 'time/count_down');
  private _phase = ref(Node, 'phase');
  private _phaseText = ref(Label, 'phase/text');

  refresh(): void {
    const { isLocal, status, isSignUpStage, round } = Competition.instance;
    const isFirst = status === CompetitionStatus.First;
    const isOver = status === CompetitionStatus.Close;
    this._roundName.active = !isSignUpStage;
    // Once the competition is closed the round is hidden, but the name's node stays active; it is
    // empty because STAGES holds no pictures for Close.
    this._round.active = !isSignUpStage && !isOver;
    this._signUp.active = isSignUpStage;
    this._over.active = isOver;
    // The first stage between servers gives a1065_2_1, a later local one a1065_1.
    const emblem = `a1065_${isFirst ? 2 : 1}${isLocal ? '' : '_1'}`;
    showAsyncImage(this._titleSign, `${VexaPath.IMAGES_UI}Competition/${emblem}`);
    this._showStage(isSignUpStage ? [] : STAGES[status]);
    // Round 3 gives d1209_03; the zero is fixed, so the pattern fits rounds of one digit.
    showAsyncImage(this._roundNum, `${SIGNS}d1209_0${round}`);
  }

  private _showStage(pictures: readonly string[]): void {
    for (const child of [...this._roundName.children]) {
      child.destroy();
    }
    for (const picture of pictures) {
      const sign = new Node();
      // The slot has the width and its child the picture, so the size of the picture does not
      // change the slot's own width.
      sign.setSize(picture.startsWith(DIGIT) ? WIDTH.digit : WIDTH.word, 0);
      this._roundName.addChild(sign);
      const node = new Node();
      sign.addChild(node);
      showAsyncImage(node.addComponent(Sprite), SIGNS + picture);
    }
  }

  tick(): void {
    const { countDown, roundStage, roundCountDown } = Competition.instance;
    this._countDown.text = DateTimeUtil.downTime(countDown);
    const hasPhase = roundCountDown > 0;
    // READY keeps the phase visible even when no time is left; its text then gets an empty string
    // in place of the countdown.
    this._phase.active = hasPhase || roundStage === RoundStage.READY;
    const left = DateTimeUtil.downTime(roundCountDown, undefined, false);
    this._phaseText.text = getText(`competition.phase.${roundStage}`, hasPhase ? left : '');
  }
}

import { Speaker } from '@/core/common/Speaker';
import { Component, ease, Node, refs, tween } from '@/engine';
import { getText } from '@/utils/getText';

const PAUSE = 6;
const LINES = 8;
/** Lines of the man who has invented the lanterns begin with his name. */
const INVENTOR = /^诸葛亮：/;
const JUMP = { height: 10, seconds: 0.16 } as const;

/** Two children at the river, and the man who has invented the lanterns: they talk, and the children cannot wait. */
export class LanternGuests extends Component {
  _children = refs(Node);
  /** Speeches of the children and of the inventor. */
  _speeches = refs(Speaker);

  private _line = Math.floor(Math.random() * LINES);

  override onEnable(): void {
    this.schedule(this._talk, PAUSE);
  }

  override onDisable(): void {
    this.unscheduleAll();
  }

  jump(): void {
    const { height, seconds } = JUMP;
    for (const child of this._children) {
      tween(child)
        .by(seconds, { y: height }, ease.sineOut)
        .by(seconds, { y: -height }, ease.sineIn)
        .repeat(2)
        .start();
    }
  }

  /** A wish has been fulfilled: the inventor says where its gift is. */
  cheer(): void {
    const [, , inventor] = this._speeches;
    this.jump();
    inventor.say(getText('latern.home'), true);
  }

  private readonly _talk = (): void => {
    const text = getText(`latern.talk${this._line + 1}`);
    const [boy, girl, inventor] = this._speeches;
    const child = this._line % 4 < 2 ? boy : girl;
    this._line = (this._line + 1) % LINES;
    (INVENTOR.test(text) ? inventor : child).say(text.replace(INVENTOR, ''));
  };
}

import type { ChildData } from '@/cache/child/ChildData';
import { CHILD_SECTION, CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { Component, Node, Picture, ref } from '@/engine';

const ROOM = 'ui/scenes/wife';
/**
 * Seconds after a tap on the portrait at which it is clean, the child starts again, and the drawing
 * is complete.
 */
const WIPE = { clean: 0.4, begin: 1.4, end: 4.4 } as const;

/** Children at home: one of them paints whiskers on the lord's portrait. */
export class Family extends Component {
  private _prank = ref(Picture, 'prank');
  private _painter = ref(Picture, 'painter');
  private _helper = ref(Picture, 'helper');
  private _cradle = ref(Node, 'cradle');

  private _passed: number = WIPE.end;

  show(children: readonly ChildData[]): void {
    const { ONE, SIX } = CHILD_SECTION;
    const small = children
      .filter(({ section }) => section > ONE && section < SIX)
      .sort((one, other) => other.section - one.section);
    const [eldest] = small;
    const youngest = small.length > 1 ? small.at(-1) : undefined;
    this._painter.path = eldest ? `${ROOM}/painter/${sexOf(eldest)}` : `${ROOM}/stool`;
    this._prank.node.active = eldest !== undefined;
    this._helper.path = youngest ? `${ROOM}/helper/${sexOf(youngest)}` : '';
    this._cradle.active = !youngest && children.some(({ section }) => section <= ONE);
  }

  /** Cleans the portrait, on which the child then draws again. */
  wipe(): void {
    this._passed = 0;
  }

  override update(seconds: number): void {
    if (this._passed < WIPE.end) {
      this._passed += seconds;
      const isClean = this._passed > WIPE.clean;
      this._prank.node.opacity = isClean ? 255 : 255 * (1 - this._passed / WIPE.clean);
      this._prank.fill = isClean ? (this._passed - WIPE.begin) / (WIPE.end - WIPE.begin) : 1;
    }
  }
}

const sexOf = ({ sex }: ChildData): string => (sex === CHILD_SEX_TYPE.FEMALE ? 'girl' : 'boy');

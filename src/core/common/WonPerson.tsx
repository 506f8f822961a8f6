/*
 * Fills the texts beside a prize from a name, spoken words and a skill id, and builds the nodes
 * they go into. `show` cuts the words into lines, `_write` sets each line as an upright column,
 * and the seal follows the last one. The refs find their nodes by the names given in `Beside`, so
 * both have to change together.
 */
import { BRUSH_FONT, Component, instantiate, Label, Node, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { ItemFrame, Seal } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { onScreen } from './onScreen';

/** Offset of each line of writing from the one before. */
const NEXT = { x: -56, y: -34 } as const;
const FIRST = onScreen(300, 130);
const LETTER = 40;
/** Height from the first line to the stroke, without the seal. */
const ROOM = 310;
const SPACING = 1.15;

/** Texts beside a won person: his words, written upright as on a painting, and his skill. */
export class WonPerson extends Component {
  private _words = ref(Node, 'words');
  private _seal = ref(Node, 'seal');
  private _skill = ref(Node, 'skill');
  private _icon = ref(Sprite, 'skill/frame/icon');
  private _name = ref(Label, 'skill/name');
  private _text = ref(Label, 'skill/text');

  /** Shows a person; the words and the skill may be missing. */
  show(name: string, words: string, skillId: number): void {
    // The marks are dropped and each piece becomes a column; the filter removes the empty piece
    // that a closing mark leaves behind.
    this._write(words.split(/[，。！？、；…—]+/).filter(Boolean));
    this._seal.active = words !== '';
    const seal = this._seal.getComponentInChildren(Label);
    if (seal) {
      seal.text = name.slice(-1);
    }
    const { skill } = StaticData.instance;
    const row = skill.getSkillById(skillId);
    // An id without a row hides the whole skill, frame included.
    this._skill.active = row !== null;
    this._name.text = row?.name ?? '';
    this._text.text = skill.getSkillAboutById(skillId);
    showAsyncImage(this._icon, picturePath(row?.icon));
  }

  private _write(lines: readonly string[]): void {
    this._words.destroyChildren();
    // Each column starts 34 lower than the one before and so has that much less room. Seven
    // letters in the first give 310 / 7 / 1.15 = 38.5, in the second 276 / 7 / 1.15 = 34.3. The
    // smallest result, rounded down to 34 here, serves all columns; 40 is the most.
    const sizes = lines.map(
      ({ length }, index) => (ROOM + index * NEXT.y) / Math.max(1, length) / SPACING,
    );
    const size = Math.floor(Math.min(LETTER, ...sizes));
    lines.forEach((line, index) => {
      const place = { x: FIRST.x + index * NEXT.x, y: FIRST.y + index * NEXT.y };
      this._words.addChild(instantiate(<Upright text={line} size={size} {...place} />));
      // Moved again for each line, so it ends up 40 below the foot of the last column.
      this._seal.setPosition(place.x, place.y - line.length * size * SPACING - LETTER);
    });
  }
}

/**
 * Anchored at its top, so columns of different length hang from their `y`.
 */
const Upright = ({ text, size, x, y }: { text: string; size: number; x: number; y: number }) => (
  <node anchor={[0.5, 1]} color={0xffe9b8} x={x} y={y}>
    <Label
      fontFamily={BRUSH_FONT}
      fontSize={size}
      lineHeight={size * SPACING}
      outlineWidth={5}
      outlineColor={0x1a0b07}
      text={[...text].join('\n')}
    />
  </node>
);

/** The parts that `WonPerson` fills. */
export const Beside = ({ name }: { name: string }) => (
  <node name={name}>
    <WonPerson />
    <node name="words" />
    <Seal name="seal" size={[40, 40]} />
    <node name="skill">
      <ItemFrame name="frame" quality={6} {...onScreen(1040, 190)} />
      <node name="name" color={0xffe9b8} {...onScreen(1040, 266)}>
        <Label fontFamily={BRUSH_FONT} fontSize={40} outlineWidth={5} outlineColor={0x1a0b07} />
      </node>
      <node anchor={[0.5, 1]} name="text" {...onScreen(1040, 300)}>
        <Label
          align="center"
          maxWidth={240}
          lineHeight={28}
          outlineWidth={4}
          outlineColor={0x1a0b07}
        />
      </node>
    </node>
  </node>
);

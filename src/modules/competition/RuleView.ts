/*
 * Builds the rules as a column of text nodes when the view starts. Each paragraph gets its text in
 * coloured entries from the local text table, and its number alone decides whether it looks like a
 * heading and whether a picture follows it.
 */
import { UIView } from '@/core/common/UIView';
import { instantiate, Node, Picture, prefabRef, RichText, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { ON_PAPER } from '@/theme';
import { StringUtil } from '@/utils/StringUtil';

const PARAGRAPHS = 48;
const HEADINGS: readonly number[] = [1, 6, 9, 23, 31, 38];
/** Large enough to be read on a phone. */
const WIDTH = 1116;
/**
 * x is the left edge, as the nodes are anchored there; text starts 54 to the right of headings.
 */
const HEADING = { x: -558, size: 24, line: 30 } as const;
const TEXT = { x: -504, size: 20, line: 24 } as const;

/** The rules of the competition. */
export class RuleView extends UIView {
  /** Pictures that stand behind some of the paragraphs. */
  _icon1 = '';
  _icon2 = prefabRef();
  _icon3 = prefabRef();

  private _content = ref(Node, 'board/scroll/view/content');

  override start(): void {
    super.start();
    // Keyed by the paragraph after which the picture comes. The values are functions, so that a
    // node is made only when its turn comes.
    const pictures: Partial<Record<number, () => Node>> = {
      22: () => this._picture(),
      37: () => instantiate(this._icon2),
      41: () => instantiate(this._icon3),
    };
    for (let number = 1; number <= PARAGRAPHS; number++) {
      this._content.addChild(makeParagraph(number));
      const picture = pictures[number]?.();
      if (picture) {
        this._content.addChild(picture);
      }
    }
  }

  private _picture(): Node {
    const node = new Node();
    const picture = node.addComponent(Picture);
    picture.sizing = 'trimmed';
    picture.path = this._icon1;
    return node;
  }

  onClose(): void {
    this.disposeSelf();
  }
}

function makeParagraph(number: number): Node {
  const { x, size, line } = HEADINGS.includes(number) ? HEADING : TEXT;
  const node = new Node();
  node.setAnchor(0, 0.5);
  node.setSize(WIDTH, TEXT.line);
  node.x = x;
  node.color = ON_PAPER.color;
  const text = node.addComponent(RichText);
  text.align = 'left';
  text.maxWidth = WIDTH;
  text.fontSize = size;
  text.lineHeight = line;
  text.text = markupOf(number);
  return node;
}

/** The entries of a paragraph, each in its colour, up to the first that is empty or "#". */
function markupOf(number: number): string {
  const { localText } = StaticData.instance;
  let markup = '';
  // Entries count from 1, as in rule_6_1 and rule_6_2. The loop has no bound of its own, so each
  // paragraph's run in the table has to end with an empty entry or "#".
  for (let entry = 1; ; entry++) {
    const key = `dialog.competition.rule_${number}_${entry}`;
    const text = localText.getLangByKey(key);
    if (text === '' || text === '#') {
      return markup;
    }
    markup += StringUtil.rich(text, localText.getColorByKey(key));
  }
}

import { Component, Label, Node, ref } from '@/engine';

/** Number of characters in a column. */
const COLUMN = 12;
/** Margin of the paper round the text. */
const ROOM = { width: 26, height: 30 };

/** A hanging scroll with a life in upright columns, the first one at the right. It is as large as its text. */
export class LifeScroll extends Component {
  private _paper = ref(Node, 'paper');
  private _text = ref(Label, 'text');

  show(life: string): void {
    this.node.active = life !== '';
    // Upright texts have no signs between the sentences.
    const signs = [...life.replace(/[，。、；：！？《》“”]+/g, '　').trim()];
    const height = Math.ceil(signs.length / Math.ceil(signs.length / COLUMN));
    const rows = Array.from({ length: height }, (_, row) =>
      signs.filter((_sign, place) => place % height === row),
    );
    const columns = rows[0]?.length ?? 0;
    this._text.text = rows.map((row) => row.reverse().join('').padStart(columns, '　')).join('\n');
    const { width, height: long } = this._text.node;
    this._paper.setSize(width + ROOM.width, long + ROOM.height);
  }
}

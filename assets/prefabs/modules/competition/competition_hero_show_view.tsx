/*
 * Builds the hero window with two heads to switch by and three rows to fill with the item prefab.
 */
import { Layout } from '@/engine';
import { HeroHead } from '@/modules/competition/HeroHead';
import { HeroShowView } from '@/modules/competition/HeroShowView';
import { DialogFrame, Dim, GoldButton } from '@/theme';
import item from './hero_show_item';

/**
 * Each count makes both the node name and the path given to HeroShowView, so the two stay in step.
 * The position sets the height: rows 2, 4 and 8 stand at y 82, -42 and -166.
 */
const ROWS = [2, 4, 8];

/**
 * The toggle paths begin with "board", the frame's name, and break if it or a head is renamed.
 */
export default (
  <node name="competition_hero_show_view" size="full">
    <HeroShowView
      _itemPfb={item}
      _toggles={['board/first', 'board/second']}
      _layouts={ROWS.map((count) => `board/row_${count}`)}
    />
    <Dim />
    <DialogFrame
      name="board"
      size={[1120, 640]}
      title="#dialog.heroStory.text1#"
      close="close"
      onClose="onClose"
    >
      <HeroHead name="first" x={-80} y={208} />
      <HeroHead name="second" x={80} y={208} />
      {ROWS.map((count, row) => (
        <node name={`row_${count}`} size={[0, 114]} y={82 - row * 124}>
          <Layout type="horizontal" fits spacing={44} />
        </node>
      ))}
      <GoldButton name="look" text="#competition.hero.look#" click="onClose" y={-268} />
    </DialogFrame>
  </node>
);

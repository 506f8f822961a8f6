/*
 * Builds the legion's technology page on the shared StudyPage: a teacher and a lesson paper on the
 * left, the contribution below them, and a scrolled list on the right. The list is empty here; its
 * row is handed to LegionTechnologyView as _itemPfb.
 */
import { onPage } from '@/core/common/onPage';
import { Sprite } from '@/engine';
import { LegionTechnologyView } from '@/modules/new_world/legion/LegionTechnologyView';
import { LampLight, StudyPage, TeacherOnCall } from '@/modules/technology/StudyPage';
import { Note, ON_PAPER, Paper, Part, Plate, ScrollArea, Text, Value } from '@/theme';
import item from './legion_tech_item';

/**
 * Centre of panel and list. The panel spans 696 to 1264, the list is 16 narrower on either side,
 * and that leaves 4 beside a 528 row.
 */
const MIDDLE = 980;

/**
 * The contribution plate spans 287 to 617; caption and value are pinned 19 inside its ends, so a
 * longer value grows towards the caption.
 */
export default (
  <StudyPage name="legion_tech_ui">
    <LegionTechnologyView _itemPfb={item} />
    <LampLight />
    <node name="centerPanel">
      <TeacherOnCall words={[656, 214]} x={-250} />
      <Paper name="lesson" size={[452, 160]} {...onPage(452, 526)}>
        <node name="icon" size={[110, 110]} x={-152}>
          <Sprite sizing="custom" />
        </node>
        <Text
          name="words"
          {...ON_PAPER}
          size={21}
          align="left"
          width={278}
          lineHeight={34}
          x={-76}
        />
      </Paper>
      <node name="content">
        <Plate size={[330, 50]} {...onPage(452, 650)} />
        <Note text="#legion.tech.contribution#" size={22} align="left" {...onPage(306, 650)} />
        <Value name="contribution_lb" size={24} align="right" {...onPage(598, 650)} />
        <Part part="ui/kit/panelPlain" size={[568, 588]} {...onPage(MIDDLE, 412)} />
        <ScrollArea name="svg_list" size={[536, 560]} spacing={5} {...onPage(MIDDLE, 412)} />
      </node>
    </node>
  </StudyPage>
);

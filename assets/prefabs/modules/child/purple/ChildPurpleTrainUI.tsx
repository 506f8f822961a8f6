/*
 * Sets up the drill screen in three parts: a garden with the scene in the middle, a panel at the
 * left for choosing a general and seeing the price, and a board at the right with the child's
 * facts and the remaining drills. The button at the left calls "onDoGuide". The group "drill"
 * holds teacher, pupil, ring, lettering and the two great posts, while the small posts and the
 * puppy stay outside it. Teacher and pupil are placed separately from the posts they stand on, so
 * a post and its figure must be moved together.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput, BRUSH_FONT, Label } from '@/engine';
import { GrownBoard } from '@/modules/child/GrownBoard';
import { Kid } from '@/modules/child/Kid';
import { Puppy } from '@/modules/child/Puppy';
import { ChildPurpleTrainUI } from '@/modules/child/purple/ChildPurpleTrainUI';
import { DrillScene } from '@/modules/child/purple/DrillScene';
import { PurpleFacts } from '@/modules/child/purple/PurpleFacts';
import { Post, PurpleGarden } from '@/modules/child/purple/PurpleGarden';
import { StandingFigure } from '@/modules/general/insight/StandingFigure';
import { CheckBox, GoldButton, Heading, INK, Note, Part, ScrollArea, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import general from './ChildPurpleGeneralItem';

/**
 * Folder of the garden's pictures, used here for the puppy's twig.
 */
const SCENE = 'ui/scenes/child_purple/';
/** Price of a drill: snow lotus, ganoderma, polygonum and gold. */
const COSTS = [
  ['snowLotusLb', 67],
  ['ganodermaLb', 68],
  ['polygonumLb', 69],
  ['goldLb', 2],
] as const;

/** Drill of a child by one of the player's generals. */
export default (
  <node name="ChildPurpleTrainUI" size="full">
    <ChildPurpleTrainUI
      _generalPfb={general}
      _costs={COSTS.map(([name]) => `leftBar/costs/${name}`)}
    />
    <BlockInput />
    <PurpleGarden name="garden">
      <Post kind="small" scale={0.8} {...onScreen(640, 520)} />
      <Post kind="small" scale={0.92} {...onScreen(420, 520)} />
      <Post kind="small" scale={0.86} {...onScreen(900, 516)} />
      <Post kind="small" {...onScreen(640, 664)} />
      <Puppy scale={0.86} {...onScreen(640, 668)}>
        <Pic path={`${SCENE}twig`} size={[70, 60]} anchor={[60 / 70, 4 / 60]} />
      </Puppy>
      <node name="drill">
        <DrillScene />
        <Post kind="great" {...onScreen(502, 588)} />
        <Post kind="great" scale={1.34} {...onScreen(790, 588)} />
        <Pic
          name="ring"
          path="ui/scenes/boards/groundRing"
          size={[420, 120]}
          {...onScreen(640, 650)}
        />
        <node name="teacher" {...onScreen(790, 594)}>
          <StandingFigure name="figure" scale={0.8} />
        </node>
        <node name="pupil" {...onScreen(502, 592)}>
          <Kid scale={0.75} />
        </node>
        <node name="word" color={INK.gold} {...onScreen(640, 250)}>
          <Label fontFamily={BRUSH_FONT} fontSize={64} outlineWidth={8} outlineColor={0x2d0806} />
        </node>
      </node>
    </PurpleGarden>
    <Part part="ui/kit/panelPlain" name="leftBar" size={[300, 632]} {...onScreen(164, 391)}>
      <Align left={14} />
      <Heading text="#child.purple.masters#" width={260} y={284} />
      <ScrollArea
        name="scrollview"
        size={[272, 344]}
        layout="rows"
        spacing={8}
        padding={4}
        y={88}
      />
      <Note name="nobody" text="#child.purple.nobody#" size={20} color={INK.dim} y={180} />
      <Heading text="#child.purple.costs#" width={260} y={-108} />
      <node name="costs">
        {COSTS.flatMap(([name, goods], index) => {
          // Fills two columns row by row: index % 2 picks the column and the halved index the row.
          // Index 0 gives (-88, -146), index 1 gives (42, -146) and index 3 gives (42, -186). A
          // fifth cost would land at y -226 and run into the check box at -220.
          const place = { x: -88 + (index % 2) * 130, y: -146 - Math.floor(index / 2) * 40 };
          // Icon and amount are returned as a pair that flatMap unfolds, so both become direct
          // children of "costs". The paths given to the main component, such as
          // leftBar/costs/goldLb, depend on this; a node wrapped around each pair would break
          // them. The icon is centred 14 left of the place and reaches 4 past it, so the text
          // starting 14 to the right keeps a gap of 10.
          return [
            <Pic
              path={`images/common/icon/res_${goods}`}
              size={[36, 36]}
              x={place.x - 14}
              y={place.y}
            />,
            <Text name={name} align="left" x={place.x + 14} y={place.y} />,
          ];
        })}
      </node>
      <CheckBox name="toggle1" text="#2465#" x={-100} y={-220} />
      <GoldButton name="btnDoGuide" text="#7678#" size={[220, 58]} click="onDoGuide" y={-270} />
    </Part>
    <GrownBoard name="rightBar" height={500} {...onScreen(1122, 75)}>
      <Align right={14} />
      <PurpleFacts />
      <Heading text="#child.purple.times#" width={248} y={-405} />
      <Note text="#7673#" size={20} align="left" x={-118} y={-441} />
      <Value name="trainLeftLb" align="right" x={118} y={-441} />
      <Note text="#7674#" size={20} align="left" x={-118} y={-471} />
      <Value name="freeTimesLb" align="right" x={118} y={-471} />
    </GrownBoard>
    <node name="headNode" size="full">
      <CommonHead />
    </node>
  </node>
);

/*
 * Builds the purple line's screen as one tree of nodes and leaves behaviour to the components
 * attached to them and to handlers named as strings in click. The tables drive the repeated nodes;
 * the three drill buttons share onDrill, so their node names are what sets them apart. The medal
 * is handed to the root component as a template, while achieveNode is written empty. Garden and
 * drills have no offset of their own, so onScreen places nested inside them keep their meaning;
 * moving either shifts everything within. onScreen counts downwards, whereas local y counts
 * upwards, hence the negative offsets inside the board.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput, Button, Sprite } from '@/engine';
import { GrownBoard } from '@/modules/child/GrownBoard';
import { Kid } from '@/modules/child/Kid';
import { Puppy } from '@/modules/child/Puppy';
import { Arrival } from '@/modules/child/purple/Arrival';
import { ChildPurpleUI } from '@/modules/child/purple/ChildPurpleUI';
import { PurpleFacts } from '@/modules/child/purple/PurpleFacts';
import { Post, PurpleGarden } from '@/modules/child/purple/PurpleGarden';
import { PurplePupil } from '@/modules/child/purple/PurplePupil';
import { PurpleWeapon } from '@/modules/child/purple/PurpleWeapon';
import { Spoken } from '@/modules/child/Spoken';
import {
  Bar,
  GreenButton,
  Heading,
  Note,
  Part,
  Plate,
  QUALITY_INK,
  RedButton,
  RoundButton,
  ScrollArea,
  Text,
  Value,
  Wave,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';

/**
 * Ends with a slash because picture names are appended directly, as in `${SCENE}bowl`. The bowl is
 * drawn twice, 55 by 66 on the child's head and 50 by 60 on the dog, both in the ratio 5 to 6;
 * keep that ratio when resizing either, or one of them looks squashed.
 */
const SCENE = 'ui/scenes/child_purple/';
/** Posts in the pond: middle of the top, and size. */
const POSTS = [
  [620, 530, 0.86],
  [892, 534, 0.86],
  [420, 560, 1.2],
  [560, 628, 1],
  [930, 630, 1],
] as const;
/** Kinds of drills: the objects that the child balances, each with its sign. */
const DRILLS = [
  ['btnStrength', '武力', '#child.purple.text7#', 574, 352],
  ['btnIntell', '智力', '#child.purple.text8#', 862, 226],
  ['btnLeader', '统帅', '#child.purple.text6#', 966, 352],
] as const;
/** Height of the books above the child's feet. */
const HEAD = 322;
/**
 * Height of the bowl above the origin of the books, not above the feet, because the bowl is nested
 * in the books. In the pupil's own units it therefore stands at 322 + 54 = 376, and at the scale
 * of 0.85 used below that makes about 320 on the screen. Changing HEAD moves books and bowl
 * together; changing this moves the bowl alone.
 */
const TEA = 54;

/**
 * The child with its load, stacked by nesting: the bowl lies in the books and the books lie in the
 * pupil node, so each one follows the sway of what carries it and adds its own wave. All three
 * waves have the same interval of 2.8; altering one alone would put the stack out of step. The
 * place, scale included, goes to the outer node, so books and bowl shrink with the child. The
 * caller puts it at the x of the home and great posts, 4 lower than their y, so these three places
 * must be moved together.
 */
const Pupil = (place: Place) => (
  <node name="pupil" {...place}>
    <PurplePupil />
    <Wave by={1.5} every={2.8} />
    <Kid />
    <Pic name="books" path={`${SCENE}books`} size={[99, 77]} anchor={[0.5, 8 / 70]} y={HEAD}>
      <Wave by={2} every={2.8} />
      <Pic path={`${SCENE}bowl`} size={[55, 66]} anchor={[0.5, 4 / 60]} x={3} y={TEA}>
        <Wave by={2} every={2.8} />
      </Pic>
    </Pic>
  </node>
);

/** Weapon of the child, with the time until it can be changed. */
const Weapon = (place: Place) => (
  <node name="weaponNode" {...place}>
    <PurpleWeapon />
    <Arrival from={{ x: 0, y: 480 }} />
    <Pic path="ui/scenes/boards/blaze" size={[250, 250]} />
    <node name="icon" size={[140, 140]}>
      <Sprite sizing="custom" />
      <Wave of="y" />
      <Button />
    </node>
    <Plate size={[170, 34]} y={-84} />
    <Text name="name" color={QUALITY_INK[7]} width={150} shrink y={-84} />
    <GreenButton name="btnShow" text="#7682#" size={[92, 44]} click="onShow" x={-152} y={-50} />
    <Part part="ui/kit/tooltip" name="timeBar" size={[216, 104]} x={-214} y={-132}>
      <Note text="#11207#" size={20} align="left" x={-92} y={24} />
      <Value name="lb1" size={22} align="right" x={92} y={24} />
      <RedButton
        name="reduceCdBtn"
        text="#child.purple.faster#"
        size={[110, 44]}
        click="onReduceCd"
        y={-20}
      />
    </Part>
  </node>
);

/** Screen of the purple line, with the child on a post in a garden pond. */
export default (
  <node name="ChildPurpleUI" size="full">
    <ChildPurpleUI _achieveIconPfb={<Pic name="medal" path="" size={[46, 46]} />} />
    <BlockInput />
    <PurpleGarden name="garden">
      {POSTS.map(([x, y, scale]) => (
        <Post kind="small" scale={scale} {...onScreen(x, y)} />
      ))}
      <Puppy name="dog" scale={0.86} {...onScreen(420, 562)}>
        <Pic name="tea" path={`${SCENE}bowl`} size={[50, 60]} anchor={[0.5, 0.1]} x={-23} y={41}>
          <Arrival from={{ x: 368, y: 350 }} jump={80} />
        </Pic>
      </Puppy>
      <node name="teacherIcon" size={[250, 284]} {...onScreen(1136, 442)}>
        <Sprite sizing="custom" />
        <Wave of="scaleY" />
      </node>
      <Post name="home" kind="home" {...onScreen(756, 588)} />
      <Post name="great" kind="great" scale={1.1} {...onScreen(756, 588)} />
      <Weapon {...onScreen(756, 206)} />
      <Pupil scale={0.85} {...onScreen(756, 592)} />
      <Spoken width={214} {...onScreen(1014, 336)} />
      <node name="drills">
        {DRILLS.map(([name, sign, caption, x, y]) => (
          <RoundButton
            name={name}
            colour="red"
            radius={40}
            icon={sign}
            caption={caption}
            click="onDrill"
            {...onScreen(x, y)}
          />
        ))}
      </node>
    </PurpleGarden>
    <GrownBoard name="leftBar" height={632} {...onScreen(158, 75)}>
      <Align left={14} />
      <PurpleFacts />
      <Heading text="#776#" width={248} y={-405} />
      <ScrollArea horizontal name="achieveNode" size={[252, 52]} spacing={3} y={-448} />
      <Heading text="#child.purple.drills#" width={248} y={-496} />
      <Bar name="trainBar" width={248} height={22} text="" y={-531} />
      <GreenButton name="btnOutTeacher" text="#7684#" size={[160, 54]} click="onOut" y={-586} />
    </GrownBoard>
    <RoundButton
      name="btnDesc"
      colour="bronze"
      radius={29}
      icon="help"
      caption="#3339#"
      click="onDesc"
      {...onScreen(1236, 104)}
    >
      <Align right={15} />
    </RoundButton>
    <RoundButton
      name="btnTreasure"
      colour="purple"
      icon="treasure"
      caption="#6587#"
      click="onTreasure"
      {...onScreen(1230, 656)}
    >
      <Align right={18} />
    </RoundButton>
    <node name="headNode" size="full">
      <CommonHead title="#child.desc.text2#" />
    </node>
  </node>
);

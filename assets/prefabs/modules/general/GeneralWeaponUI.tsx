/*
 * Lays out the weapon page: a scrolling column of generals at the left, and at the right the skill
 * switches and a board for the next step. The board holds five alternative nodes, for no hero,
 * activation, level, break and full, which lie on each other and start active. Code at run time
 * therefore has to choose which of them is seen.
 */
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { Button, Layout } from '@/engine';
import { DrawingCosts } from '@/modules/general/weapon/DrawingCosts';
import { GeneralWeaponUI } from '@/modules/general/weapon/GeneralWeaponUI';
import {
  GoldButton,
  GreenButton,
  INK,
  ListArea,
  Note,
  PictureFrame,
  RedButton,
  Rich,
  Text,
  Title,
  Well,
} from '@/theme';
import headItem from './weapon/GeneralWeaponHeadItem';
import infoBox from './weapon/weaponInfoBox';

/** The room for the next step on the board, and a line in it. */
const ROOM = 344;
/**
 * The container is two lines high, 64; two rows of 30 and a spacing of 2 take 62 of that.
 */
const LINE = 32;
/**
 * Shared by the three step buttons so that they stay on one spot when the board changes. The top
 * edge is at -40, which leaves 8 units below the costs that end at -32.
 */
const BUTTON = { size: [230, 60], y: -70 } as const;

/**
 * Used for both activation and break, so container, r0, r1 and the labels occur twice and must be
 * looked up through the node above. Both rows are buttons that call onWay, and a press scale of 1
 * keeps them from changing size.
 */
const Costs = () => (
  <node name="container" size={[ROOM, 2 * LINE]}>
    <Layout type="vertical" spacing={2} />
    <DrawingCosts />
    {['r0', 'r1'].map((row) => (
      <node name={row} size={[ROOM, LINE - 2]}>
        <Rich name="lb_name" color={INK.sand} align="left" x={-ROOM / 2} />
        <Rich name="lb_num" size={22} align="right" x={ROOM / 2} />
        <Button click="onWay" pressScale={1} />
      </node>
    ))}
  </node>
);

/**
 * The switches on and off of a track stand on the same spot, so one has to be hidden. Their
 * handlers carry the track number after a colon, as in onSkillOn:2, and so both tracks share a
 * handler. Track 1 stands at 16 - 62 = -46 and track 2 at -108. The level node has its own
 * container with a plain note and value, not the cost rows, so code that fills costs must not
 * treat the containers alike.
 */
export default (
  <node name="GeneralWeaponUI" size={[1224, 568]}>
    <PictureFrame picture="ui/scenes/weapon/hall" size={[1240, 584]} />
    <GeneralWeaponUI _infoBoxPrefab={infoBox} />
    <Well name="generalListNode" size={[122, 560]} x={-546}>
      <Text text="#161#" color={INK.heading} y={260} />
      <ListArea name="svList" size={[110, 516]} y={-14} layout="vertical" padding={4}>
        <SuperScrollView pfItemTemplate={headItem} duration={5} />
      </ListArea>
    </Well>
    <node name="weaponNode">
      <node name="weaponInfoBox" />
      <node name="skillPanel" x={530} y={86}>
        {[1, 2].map((track) => (
          <node name={`skillNode${track}`} y={16 - 62 * track}>
            <GreenButton
              small
              name="on"
              text="#exWeapon.on#"
              size={[92, 42]}
              click={`onSkillOn:${track}`}
            />
            <RedButton
              small
              name="off"
              text="#exWeapon.off#"
              size={[92, 42]}
              click={`onSkillOff:${track}`}
            />
          </node>
        ))}
      </node>
      <node name="bottomSp" x={410} y={-152}>
        <node name="noHeroNode" y={-20}>
          <Rich name="tip" size={21} width={ROOM} lineHeight={32} />
        </node>
        <node name="activateNode">
          <Costs />
          <GoldButton name="actBtn" text="#6985#" click="onActivate" {...BUTTON} />
        </node>
        <node name="lvlUpNode">
          <node name="container">
            <Note name="lb0" text="#7317#" size={21} align="left" x={-ROOM / 2} />
            <Text name="lb1" size={23} align="right" x={ROOM / 2} />
          </node>
          <GoldButton name="upBtn" text="#7504#" click="onLevelUp" {...BUTTON} />
        </node>
        <node name="breakNode">
          <Costs />
          <GoldButton name="breakBtn" text="#7316#" click="onBreak" {...BUTTON} />
        </node>
        <node name="fullNode" y={-30}>
          <Title text="#3496#" size={34} width={ROOM} />
        </node>
      </node>
    </node>
  </node>
);

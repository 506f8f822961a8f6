/*
 * Builds the map screen of a chapter. What belongs to the map, such as troops, the light and the
 * plaque of the next fight, lies inside bg, which ScaleDrag moves and enlarges; chapter name and
 * buttons lie outside it and keep their size and place. The components get their pictures as lists
 * of paths, where the position in the list carries the meaning, and some get node paths that must
 * match the names built below.
 */
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { Align, BRUSH_FONT, Button, Picture, type PrefabContent, RichText, Sprite } from '@/engine';
import { CampaignView } from '@/modules/campaign/CampaignView';
import { ChapterButtons } from '@/modules/campaign/ChapterButtons';
import { ChapterTroops } from '@/modules/campaign/ChapterTroops';
import { NextFight } from '@/modules/campaign/NextFight';
import { TeamSeal } from '@/modules/campaign/TeamSeal';
import { TroopPictures } from '@/modules/campaign/TroopPictures';
import { INK, Part, RoundButton, Seal, Text, Title } from '@/theme';
import { Pulse } from '@/theme/Pulse';
import type { Place } from '@/theme/place';
import list from './sub_campaign_list';
import troop from './troop_item';

/**
 * Completes the path of a campaign picture from its file name.
 */
const camp = (name: string) => `images/modules/campaign/${name}`;
/**
 * Read by position: each mode is followed by its pressed picture, so a new mode needs both.
 */
const MODES = ['normal', 'normalPressed', 'hard', 'hardPressed'];
/**
 * Read by position too, which is why camp stands at both 0 and 2; removing the repeat would shift
 * all pictures after it.
 */
const ELITES = ['camp', 'camp_taken', 'camp', 'camp_waiting', 'fort_taken', 'fort', 'fort_waiting'];
/**
 * Numbers for the spoils; the paths given to NextFight and the nodes themselves are built from
 * this one list, so they cannot drift apart.
 */
const SPOILS = [0, 1, 2];
/** Light behind the next enemy's portrait. */
const HALO = { y: 142, size: [230, 230] } as const;

/** Middle of the chapter's name, beside the player's letters. */
const MIDDLE = 26;

/** Leads to a neighbouring chapter, whose name stands below. */
const Turn = ({ name, side, children }: Place & { side: -1 | 1; children?: PrefabContent }) => (
  <RoundButton name={name} radius={26} caption="" x={MIDDLE + side * 196}>
    <Align top={72} />
    <Part part="ui/kit/arrow" size={[22, 30]} scale={[side, 1]} x={side * 2} />
    {children}
  </RoundButton>
);

/**
 * The light has z 0 and the next plaque 501, so the plaque lies above it. Spoils stand 86 apart:
 * the first amount starts at -98 and may be 54 wide, so it ends at -44, exactly where the next
 * icon begins, and a wider text has to shrink. The turn buttons sit 196 to either side of MIDDLE,
 * at -170 and 222; pre_sub_campaign_pos and next_sub_campaign_pos repeat these x values further
 * down, so they must move together with the buttons.
 */
export default (
  <node name="campaign" size="full">
    <ScaleDrag map="bg" maxScale={1.6} />
    <CampaignView />
    <node name="bg" size={[2560, 720]}>
      <Sprite />
      <ChapterTroops _troopIconPrefab={troop} />
      <TroopPictures
        _troopIcons={['npc_soldier', 'npc_elite', 'npc_general', 'npc_corps', 'npc_team'].map(camp)}
        _takenIcon={camp('npc_taken')}
        _shibingIcons={['front', 'front_taken'].map(camp)}
        _eliteIcons={ELITES.map((name) => camp(`elite_${name}`))}
      />
      <NextFight
        _icons={SPOILS.map((index) => `next/spoils/icon_${index}`)}
        _amounts={SPOILS.map((index) => `next/spoils/amount_${index}`)}
      />
      <node name="light" z={0}>
        <node size={[340, 150]} y={4}>
          <Picture sizing="custom" path="ui/scenes/boards/groundRing" />
          <Pulse />
        </node>
        <node {...HALO}>
          <Picture sizing="custom" path="ui/scenes/boards/pinGlow" />
          <Pulse />
        </node>
      </node>
      <node name="next" z={501}>
        <Part part="ui/kit/titlePlaque" name="plaque" size={[200, 50]} y={-66}>
          <Title name="name" size={32} width={150} y={1} />
          <TeamSeal x={-100} />
        </Part>
        <Part part="ui/kit/chip" name="spoils" size={[268, 36]} y={-107}>
          {SPOILS.map((index) => (
            <>
              <node name={`icon_${index}`} size={[30, 30]} x={-115 + index * 86}>
                <Sprite sizing="custom" />
              </node>
              <Text
                name={`amount_${index}`}
                size={17}
                outline={3}
                align="left"
                width={54}
                shrink
                x={-98 + index * 86}
              />
            </>
          ))}
        </Part>
      </node>
    </node>
    <node name="ui_group" size="full">
      <ChapterButtons
        _subCampaignListPrefab={list}
        _patternIconAry={MODES.map((mode) => `ui/scenes/campaign/mode/${mode}`)}
      />
      <Turn name="pre_btn" side={-1} />
      <Turn name="next_btn" side={1}>
        <Part part="ui/kit/avatarRing" name="ahead" size={[84, 84]} active={false}>
          <Pulse />
        </Part>
      </Turn>
      <Part part="ui/kit/titlePlaque" name="campaign_bg" size={[330, 62]} x={MIDDLE}>
        <Align top={67} />
        <Seal name="hard" text="难" size={[32, 32]} x={-112} />
        <node name="campaign_name" x={-14} y={1} color={0xffe2a0}>
          <RichText fontFamily={BRUSH_FONT} fontSize={36} />
        </node>
        <Text
          name="progress"
          size={20}
          color={INK.gold}
          outline={4}
          outlineColor={0x5a130d}
          x={96}
        />
      </Part>
      <node name="pre_sub_campaign_pos" x={MIDDLE - 196}>
        <Align top={150} />
      </node>
      <node name="next_sub_campaign_pos" x={MIDDLE + 196}>
        <Align top={150} />
      </node>
      <node name="pattern_btn" size={[69, 69]}>
        <Align right={7} top={63} />
        <Sprite sizing="custom" />
        <Button />
        <Text name="label" size={18} outline={4} y={-37} />
      </node>
      <RoundButton name="enemy_info_btn" colour="blue" radius={29} icon="侦查" caption="#1264#">
        <Align right={13} top={153} />
      </RoundButton>
    </node>
    <Part part="ui/kit/titlePlaque" name="scene_name" size={[330, 62]}>
      <Align top={67} />
      <Title name="scene_name_label" size={36} width={260} y={1} />
    </Part>
  </node>
);

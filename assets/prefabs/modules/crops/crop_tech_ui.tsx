/*
 * Technology page of a corps: a grid of tiles above, the details of one technology below, and
 * buttons for three ways of research. CropTechView gets the tile prefab for the grid, while the
 * large tile in the details is built in place with the same CropTechItem component. The texts
 * beside it are all called "value" and are told apart by their parent boxes, so those box names
 * matter.
 */
import { onPage } from '@/core/common/onPage';
import { Sprite } from '@/engine';
import { CropTechItem } from '@/modules/crops/CropTechItem';
import { CropTechView } from '@/modules/crops/CropTechView';
import { ListBoard } from '@/modules/crops/ListBoard';
import {
  Bar,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Note,
  Part,
  RedButton,
  ScrollArea,
  Text,
} from '@/theme';
import detail from './crop_detail_ui';
import item from './crop_tech_item';

/**
 * Shared by the three research buttons. Their centres are 210 apart, which leaves gaps of 30.
 */
const BUTTON = [180, 58] as const;

/**
 * The empty columns give a board without headings. The grid fits three tiles across, 3 * 198 + 2 *
 * 8 = 610 of 616, and two rows, 2 * 96 + 8 = 200 of 204. The large tile repeats the child names of
 * the small one; its selNode is empty, so activating it shows no highlight. The description is
 * anchored at its upper left, so longer text grows downwards while the first line stays level with
 * the caption.
 */
export default (
  <node name="crop_tech_ui" size={[1232, 576]}>
    <CropTechView _item={item} />
    <node name="centerPanel">
      {detail}
      <node name="content">
        <ListBoard columns={[]} />
        <ScrollArea
          name="grid_layout"
          size={[616, 204]}
          layout="rows"
          spacing={8}
          {...onPage(932, 238)}
        />
        <node name="technology_info">
          <node name="crop_tech_item" size={[150, 150]} {...onPage(708, 474)}>
            <CropTechItem />
            <Heading width={610} x={226} y={108} />
            <Text name="nameLb" size={22} color={INK.heading} align="left" x={-60} y={108} />
            <node name="selNode" active={false} />
            <Part part="ui/kit/cells/4" size={[150, 150]} />
            <node name="icon" size={[134, 134]}>
              <Sprite sizing="custom" />
            </node>
          </node>
          <node name="levelBox" {...onPage(806, 414)}>
            <Note text="#1211#" size={20} align="left" />
            <Text name="value" size={24} color={INK.gold} align="left" x={56} />
          </node>
          <node name="demandBox" {...onPage(1000, 414)}>
            <Note text="#70094#" size={20} align="left" />
            <Text name="value" size={22} align="left" x={56} />
          </node>
          <node name="progressBox" {...onPage(806, 458)}>
            <Note text="#70095#" size={20} align="left" />
            <Bar name="value" width={364} height={26} text="" x={240} />
          </node>
          <node name="descBox" {...onPage(806, 502)}>
            <Note text="#70096#" size={20} align="left" />
            <Text
              name="value"
              align="left"
              width={372}
              lineHeight={28}
              anchor={[0, 1]}
              x={56}
              y={14}
            />
          </node>
        </node>
        <node name="bottomBar">
          <GreenButton
            name="default_research_btn"
            text="#1178#"
            size={BUTTON}
            click="onDefaultBtn"
            {...onPage(722, 640)}
          />
          <RedButton
            name="gold_research_btn"
            text="#1180#"
            size={BUTTON}
            click="_onGoldBtn"
            {...onPage(932, 640)}
          />
          <GoldButton
            name="coin_research_btn"
            text="#1179#"
            size={BUTTON}
            click="onSilverBtn"
            {...onPage(1142, 640)}
          />
        </node>
      </node>
    </node>
  </node>
);

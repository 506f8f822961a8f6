/**
 * Looks by calling, for people without a description: of words joined by "|" one is drawn by
 * chance, "-" is none. A later word overrides an earlier one. New choices must be added at the end,
 * so that existing people keep their looks.
 */
export const CALLINGS = {
  lord: `
fair|light|tan robe|plate crown|guan strong moustache|goatee|three sword
hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown`,
  leader: `
light|tan|tan|ruddy lamellar|scale|bright|mail|coat guan|cap|cap|helm|crest|turban|wings -|steel|bronze
strong|bushy|thin moustache|goatee|three|short|forked|walrus -|spear|halberd|glaive|dao
hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown
cape:red|cape:purple|cape:white|cape:black lacquer:black|lacquer:red|lacquer:grey|- akimbo|shield|-|-
-|left|right|proud|sullen -|face:square|face:round|face:long -|-|stout|giant
-|-|-|over:fur fur:brown|fur:grey|fur:white`,
  strategist: `
fair|fair|light robe scholar|scholar|guan|bun soft|strong -|moustache|goatee|three|long fan|fan|scroll
hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown
-|-|cap -|-|left|right|musing|askance -|-|face:long|face:round -|-|lean|stout|bent -|-|wisp -|-|eyes:narrow`,
  warrior: `
light|tan|tan|ruddy mail|mirror|plate helm|helm|band|bun -|steel strong|fierce
-|moustache|goatee|full|stubble|three -|-|-|-|scar spear|glaive|halberd|axe|snake
hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown
-|lamellar|lamellar|scale|scale|bright|coat|jerkin -|-|-|crest|wings|feather|cap|topknot|fur|turban
lacquer:black|lacquer:red|lacquer:brown|lacquer:grey|-|- -|-|akimbo|akimbo|shield|folded
-|left|right|proud|sullen|eager|askance -|-|face:square|face:round|face:long -|-|-|stout|giant|lean
-|-|bushy|thin -|-|-|-|short|curly|walrus|forked -|-|-|mace|dao|hammer|rod|fork
-|-|-|-|over:fur fur:brown|fur:grey|fur:white`,
  archer: `
light|tan mail|mirror|robe bun|bun|band strong -|moustache|goatee|stubble bow
hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown
jerkin|jerkin|coat|lamellar|scale -|-|cap|feather|kerchief|topknot|turban|fur -|left|right|eager
-|-|face:square|face:long -|-|-|lean|broad -|-|short|walrus|wisp back:quiver|back:quiver|-
-|-|over:fur fur:brown|fur:grey|fur:white`,
  official: `
fair|light robe guan soft|strong moustache|goatee|three sword|scroll
hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown
-|-|cap|cap -|-|left|right|proud|askance -|-|face:long|face:round|face:square -|-|lean|stout -|-|short|wisp|walrus`,
  commoner: `
light|tan robe bun|bun|band soft -|-|moustache|goatee|long
hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown`,
  lady: 'woman fair pink|purple|teal|red|blue robe lady|flower -|moon|moon|scroll hair:black|hair:black|hair:brown',
  heroine: 'woman fair mail|mirror phoenix -|steel bow|spear hair:black|hair:black|hair:brown',
  boy: 'child broad fair teal|blue|green robe tufts',
  girl: 'woman child broad fair pink|red|purple robe tufts',
} as const;

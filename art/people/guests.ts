/** Who comes to the tavern or crosses the bridge of the confidants and is nobody whom everyone knows, in the notation of the famous. */
export const GUESTS = `
midwife: woman light ochre robe flower hair:grey soft
wj392: woman light red robe tufts hair:grey soft
teacher: light teal robe guan hair:grey soft long scroll
tavern_veteran: ruddy ochre mail band steel hair:grey full
tavern_doctor: light green robe bun hair:grey soft three
tavern_keeper: light ochre robe broad soft moustache
tavern_swordsman: tan teal robe band steel fierce stubble scar sword
tavern_singer: woman fair pink robe flower
tavern_storyteller: fair blue robe scholar slim goatee fan
tavern_horsedealer: tan ochre robe band broad full
tavern_smith: ruddy black robe band broad fierce stubble
tavern_fisher: tan teal robe bun hair:grey stubble
tavern_woodcutter: tan green robe band stubble
tavern_hunter: tan black robe band goatee bow
tavern_weaver: woman light teal robe lady
tavern_flowergirl: woman fair green robe tufts
tavern_saltmerchant: fair purple robe scholar broad moustache
tavern_escort: tan red mail band goatee sword
tavern_courier: light blue mail helm steel slim
tavern_fortuneteller: light black robe guan hair:grey three
tavern_qinplayer: fair white robe bun slim soft
tavern_painter: fair teal robe scholar goatee scroll
tavern_student: fair white robe bun slim scroll
tavern_clerk: light black robe guan moustache scroll
tavern_butcher: ruddy red robe band broad full
tavern_boatman: tan teal robe band full
tavern_westerner: ruddy purple robe scholar hair:brown full
tavern_dancer: woman fair red robe phoenix
tavern_goplayer: light black robe bun hair:grey goatee
tavern_taoist: light teal robe guan hair:grey long
tavern_monk: tan ochre robe band slim soft
tavern_farmer: tan ochre robe bun slim hair:grey stubble
tavern_brewer: ruddy white robe scholar broad full
tavern_yellowturban: tan ochre mail band slim fierce stubble
tavern_hostess: woman light ochre robe flower
tavern_herbalist: tan green robe band hair:white full
tavern_mason: tan black robe band broad hair:grey full
tavern_qiang: ruddy red mail lion fierce full axe
tavern_wuhuan: tan teal mail plumes fierce moustache bow
tavern_shanyue: fair green robe tufts slim
tavern_elephant: tan ochre robe plumes stubble
tavern_beggar: tan black robe band slim hair:white soft full
tavern_cockfighter: light red robe bun slim
tavern_bowyer: light teal robe band goatee bow
tavern_cook: ruddy white robe band broad moustache
tavern_heroine: woman tan black mail lady fierce sword
tavern_academician: fair blue robe guan slim soft scroll
tavern_astronomer: fair purple robe scholar hair:grey three
tavern_palacelady: woman light purple robe phoenix soft
tavern_carter: tan ochre robe scholar stubble
tavern_grainmerchant: light green robe guan broad soft goatee
tavern_hermit: light white robe scholar hair:white soft long fan
tavern_immortal: ruddy black robe guan hair:white long scroll
tavern_huatuo: light green robe scholar hair:white soft three
tavern_wealth: tan black plate crown cape:red broad fierce full
tavern_diviner: fair blue robe guan three scroll
tavern_guanlu: light purple robe scholar goatee
tavern_xuannv: woman fair white mail phoenix cape:blue sword
tavern_huangshi: tan ochre robe bun hair:white long scroll
tavern_luoshen: woman fair teal robe lady moon
tavern_dukang: ruddy red robe scholar hair:white broad full
tavern_jiang: light teal robe scholar hair:white long
tavern_fuxi: fair purple robe bun hair:white long scroll
tavern_returner: tan red mirror helm steel cape:red goatee halberd
tavern_whiterider: light white mail helm steel cape:white spear
tavern_tiger: ruddy black plate lion cape:purple hair:grey full axe
tavern_wanderer: tan purple robe band scar moustache sword
yuelao: fair red robe guan hair:white soft long
merchant_silk: light purple robe bun broad soft goatee
merchant_grain: tan ochre robe band broad soft full
rich_zhang: tan ochre robe scholar broad soft three
rich_li: ruddy red robe scholar broad moustache
clan_xun: fair blue robe guan soft three
clan_yang: light purple robe guan hair:grey soft long
clan_yuan: light ochre robe crown broad moustache
clan_lu: fair red robe guan slim soft
clan_zhuge: light white robe guan hair:white soft long
clan_cui: light teal robe guan hair:grey broad three
clan_mi: fair green robe scholar broad soft goatee
`;

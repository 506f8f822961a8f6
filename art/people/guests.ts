/**
 * Guests of the tavern and people on the confidants' bridge who are not famous, and titles of
 * lords, in the notation of the famous.
 */
export const GUESTS = `
midwife: woman light ochre robe flower hair:grey soft
wj392: woman light red robe tufts hair:grey soft
teacher: light teal robe guan hair:grey soft long scroll
tavern_veteran: ruddy brown lamellar cap iron hair:grey scar full
tavern_doctor: light green robe cap hair:grey soft three
tavern_keeper: light ochre robe cap stout soft moustache grin
tavern_swordsman: tan teal robe band steel fierce stubble scar sword
tavern_singer: woman fair pink robe flower
tavern_storyteller: fair blue robe scholar slim goatee fan
tavern_horsedealer: tan brown coat fur over:fur broad full
tavern_smith: ruddy black bare band giant fierce stubble hammer
tavern_fisher: weathered teal jerkin straw hair:grey stubble
tavern_woodcutter: tan green jerkin kerchief stubble axe
tavern_hunter: tan brown bare over:pelt band goatee bow
tavern_weaver: woman light teal robe lady
tavern_flowergirl: woman fair green robe tufts
tavern_saltmerchant: fair purple robe scholar broad moustache
tavern_escort: tan red lamellar band lacquer:red goatee sword
tavern_courier: light blue jerkin cap young scarf:red
tavern_fortuneteller: light black robe guan hair:grey three
tavern_qinplayer: fair white robe bun slim soft
tavern_painter: fair teal robe scholar goatee scroll
tavern_student: fair white robe bun slim scroll
tavern_clerk: light black robe guan moustache scroll
tavern_butcher: ruddy red bare band stout full
tavern_boatman: tan teal robe straw full
tavern_westerner: ruddy purple robe turban scarf:white hair:brown full
tavern_dancer: woman fair red robe phoenix
tavern_goplayer: light black robe bun hair:grey goatee
tavern_taoist: light teal robe guan hair:grey long
tavern_monk: tan ochre robe bald slim soft
tavern_farmer: tan brown jerkin straw lean hair:grey stubble
tavern_brewer: ruddy white robe cap stout full
tavern_yellowturban: tan brown jerkin turban scarf:yellow lean fierce stubble
tavern_hostess: woman light ochre robe flower
tavern_herbalist: tan green jerkin kerchief hair:white full
tavern_mason: tan grey jerkin band broad hair:grey full
tavern_qiang: ruddy red coat pelt over:fur fierce full axe
tavern_wuhuan: tan teal coat feather over:fur fur:grey fierce moustache bow
tavern_shanyue: fair green robe tufts slim
tavern_elephant: tan ochre bare plumes stubble
tavern_beggar: tan grey rags wild lean hair:white soft full
tavern_cockfighter: light red robe bun slim
tavern_bowyer: light teal jerkin band goatee bow
tavern_cook: ruddy white jerkin kerchief stout moustache
tavern_heroine: woman tan black mail lady fierce sword
tavern_academician: fair blue robe guan slim soft scroll
tavern_astronomer: fair purple robe scholar hair:grey three
tavern_palacelady: woman light purple robe phoenix soft
tavern_carter: tan ochre jerkin straw stubble
tavern_grainmerchant: light green robe guan stout soft goatee
tavern_hermit: light white robe scholar hair:white soft long fan
tavern_immortal: ruddy black robe guan hair:white long scroll
tavern_huatuo: light green robe scholar hair:white soft three
tavern_wealth: tan black plate crown cape:red stout fierce full
tavern_diviner: fair blue robe guan three scroll
tavern_guanlu: light purple robe scholar goatee
tavern_xuannv: woman fair white mail phoenix cape:blue sword
tavern_huangshi: tan ochre robe bun hair:white long scroll
tavern_luoshen: woman fair teal robe lady moon
tavern_dukang: ruddy red robe scholar hair:white broad full
tavern_jiang: light teal robe scholar hair:white long
tavern_fuxi: fair purple robe bun hair:white long scroll
tavern_returner: tan red lamellar helm steel lacquer:red cape:red goatee halberd
tavern_whiterider: light white bright feather steel cape:white spear
tavern_tiger: ruddy black lamellar pelt fur:tiger lacquer:black cape:purple hair:grey full axe
tavern_wanderer: tan purple robe band scar moustache sword
yuelao: fair red robe guan hair:white soft long
merchant_silk: light purple robe bun stout soft goatee
merchant_grain: tan ochre robe band stout soft full
rich_zhang: tan ochre robe cap stout soft three
rich_li: ruddy red robe scholar stout moustache
clan_xun: fair blue robe guan soft three
clan_yang: light purple robe guan hair:grey soft long
clan_yuan: light ochre robe crown broad moustache
clan_lu: fair red robe guan slim soft
clan_zhuge: light white robe guan hair:white soft long
clan_cui: light teal robe guan hair:grey broad three
lord_scholar: fair ochre robe scholar young soft fan
lord_warrior: tan black jerkin straw scarf:red slim stubble sword askance
lord_fisher: weathered brown rags straw over:reeds hair:white soft three
lord_doctor: light green robe cap hair:grey soft goatee scroll
lord_general: light red bright wings steel young fierce glaive right
lord_lord: tan purple robe crown moustache sword
lord_armor: fair blue bright feather steel cape:red young fierce spear proud
robber_warrior: ruddy brown rags kerchief scarf:red broad fierce full dao akimbo
spy_general: light black jerkin cap lean thin eyes:narrow moustache smirk sword askance
thief_walker: tan grey jerkin band scarf:black lean eyes:narrow thin stubble rod askance
clan_mi: fair green robe scholar broad soft goatee
`;

/*
 * Holds the sentences from which the texts of sample listings and reviews can be put together,
 * each in English and Arabic. Openings belong to a condition, notes to a department and review
 * texts to a number of stars, while reasons and closings stand on their own. `lines` turns the
 * written blocks into pairs while the module loads, so it has to stay above the tables that call
 * it, and a badly written line stops the start instead of showing up later. Review texts exist for
 * 5, 4 and 3 stars; looking up another number gives undefined, though the type doesn't say so.
 */
import type { Localised } from '#/core/records';

/** What sellers write about their items. In Arabic every sentence speaks of "القطعة", so it fits any noun. */
const lines = (text: string): Localised[] =>
  text
    .trim()
    .split('\n')
    .map((line) => {
      // The separator is an equals sign with a space on both sides. 'True to size. = …' gives the
      // English before it and the Arabic after it, and the trims remove the indentation that the
      // block has in the source. A line without the separator, which includes a blank line in the
      // middle of a block, leaves `ar` undefined, and the trim below throws. With a second
      // separator in a line, the text after it is dropped without an error. The first and last
      // line breaks of a block do no harm, as the whole text is trimmed before it is split.
      const [en, ar] = line.split(' = ');
      return { en: en.trim(), ar: ar.trim() };
    });

/**
 * Ordered from best to worst, with `price` falling from 1 for a boxed new item to 0.3 for a poor
 * one. The shares add up to 1: 0.12 + 0 + 0.28 + 0.32 + 0.2 + 0.08. Whoever raises one has to
 * lower another by the same amount to keep that sum. A condition with a share of 0 still has its
 * name, price and an opening, so the entry is complete if its share is ever raised. The slugs are
 * written by hand and don't follow from the names: 'new---boxed' is called 'New in box'.
 */
export const conditions = [
  {
    slug: 'new---boxed',
    name: { en: 'New in box', ar: 'جديد في العلبة' },
    description: { en: 'Never used, in its unopened box.', ar: 'لم يُستخدم قط وما زال في علبته المغلقة.' },
    share: 0.12,
    price: 1,
    openings: lines(`
      A present we already had; the box was never opened. = هدية كان لدينا مثلها، ولم تُفتح العلبة قط.
      Bought for a trip that never happened, still sealed. = اشتريتها لرحلة لم تتم، وما زالت مغلقة.
      Brand new, ordered one too many. = جديدة تماماً، فقد طلبت قطعة زائدة عن الحاجة.`),
  },
  {
    slug: 'new---unboxed',
    name: { en: 'New without box', ar: 'جديد بدون علبة' },
    description: { en: 'Never used, but out of its box.', ar: 'لم يُستخدم قط، لكنه خارج علبته.' },
    // Sellers can choose it; the seed has none.
    share: 0,
    price: 0.9,
    openings: lines(`
      Never used; the box got lost in a move. = لم تُستخدم القطعة قط، لكن علبتها ضاعت عند الانتقال.`),
  },
  {
    slug: 'like-new',
    name: { en: 'Like new', ar: 'كالجديد' },
    description: { en: 'Used once or twice, without a mark.', ar: 'استُخدم مرة أو مرتين ولا أثر عليه.' },
    share: 0.28,
    price: 0.82,
    openings: lines(`
      Hardly used and put away carefully. = القطعة قليلة الاستعمال ومحفوظة بعناية.
      You would not guess that it has been out of the box. = لن تلاحظ أن القطعة خرجت من علبتها.
      Spotless; it spent more time in the cupboard than out of it. = نظيفة تماماً، فقد بقيت في الخزانة أكثر مما استُخدمت.`),
  },
  {
    slug: 'lightly-used',
    name: { en: 'Lightly used', ar: 'استخدام خفيف' },
    description: {
      en: 'Light signs of use that you have to look for.',
      ar: 'آثار استخدام خفيفة لا تكاد تُرى.',
    },
    share: 0.32,
    price: 0.64,
    openings: lines(`
      Well looked after, with one small mark on the back. = اعتنيت بالقطعة جيداً، وعليها أثر صغير من الخلف.
      Everything works as it should; I cleaned it last week. = كل شيء يعمل كما يجب، ونظّفت القطعة الأسبوع الماضي.
      Two careful owners, and it shows. = اعتنى بالقطعة مالكان قبلي، وهذا واضح عليها.
      Used on weekends only. = استُخدمت القطعة في عطلات نهاية الأسبوع فقط.`),
  },
  {
    slug: 'good',
    name: { en: 'Good', ar: 'جيد' },
    description: { en: 'Visible signs of use, fully working.', ar: 'آثار استخدام ظاهرة ويعمل بالكامل.' },
    share: 0.2,
    price: 0.46,
    openings: lines(`
      Honest signs of use, all of them in the photos. = على القطعة آثار استخدام، وكلها ظاهرة في الصور.
      Not perfect to look at, perfect to use. = ليست مثالية في المظهر، لكنها ممتازة في الاستخدام.
      A few scratches, nothing that matters. = عليها خدوش قليلة لا تؤثر في شيء.`),
  },
  {
    slug: 'poor',
    name: { en: 'Poor', ar: 'ضعيف' },
    description: { en: 'Worn, but with years left in it.', ar: 'مستعمل كثيراً وما زال صالحاً لسنوات.' },
    share: 0.08,
    price: 0.3,
    openings: lines(`
      It has seen a lot and still does its job. = رافقتنا القطعة طويلاً وما زالت تؤدي عملها.
      Priced low because it could do with a good clean. = السعر منخفض لأنها تحتاج إلى تنظيف جيد.`),
  },
];

/**
 * Why the seller parts with the item. The sentences name no kind of item and say only "it", as
 * they aren't sorted by department or condition. In Arabic the words for "it" are feminine to
 * agree with "القطعة", and a new sentence has to keep to that or it will clash with the ones
 * around it.
 */
export const reasons = lines(`
  We are moving to a smaller flat. = ننتقل إلى شقة أصغر.
  I replaced it with a bigger one. = استبدلت بها قطعة أكبر.
  It deserves someone who uses it more often than I do. = تستحق من يستخدمها أكثر مني.
  Making room for a new hobby. = أفسح المجال لهواية جديدة.
  My daughter has outgrown it. = كبرت ابنتي ولم تعد تحتاج إليها.
  I leave the country at the end of the month. = أغادر البلاد في نهاية الشهر.
  Two of the same kind are one too many. = لدينا قطعتان، وواحدة تكفي.
  We cleared the store room and found it again. = رتّبنا المخزن فوجدناها من جديد.
  Bought on a whim, I admit. = أعترف أنني اشتريتها دون تفكير.`);

/**
 * Last sentences of a description, again without regard to department or condition. A new one
 * should hold for a sealed present as well as for a worn chair, so remarks on wear belong in the
 * openings, and remarks on cables, sizes or parts in the department notes.
 */
export const closings = lines(`
  Ask me anything in the chat. = يسعدني الرد على أسئلتكم في المحادثة.
  I can send more photos if you like. = يمكنني إرسال صور إضافية لمن يرغب.
  Packed and ready to go the same day. = مغلّفة وجاهزة للشحن في اليوم نفسه.
  From a smoke-free home. = من منزل خالٍ من التدخين.
  Reasonable offers are welcome. = أرحب بالعروض المعقولة.
  The receipt comes with it. = الفاتورة مرفقة معها.`);

/** About used items of one department. */
export const departmentNotes: Record<string, Localised[]> = {
  'Phones & computers': lines(`
    Reset and ready for its next owner. = أُعيد ضبطها وهي جاهزة لمالكها الجديد.
    All cables are included. = كل الأسلاك مرفقة.
    Kept away from dust and coffee. = بقيت بعيدة عن الغبار والقهوة.`),
  'Sound & cameras': lines(`
    Tested yesterday, and the manual is there. = جرّبتها أمس، ودليل الاستخدام موجود.
    Always kept in a padded case. = كانت محفوظة دائماً في حقيبة مبطنة.
    Works like on the day I bought it. = تعمل كما كانت يوم اشتريتها.`),
  Fashion: lines(`
    True to size. = المقاس مطابق تماماً.
    Cleaned and ready to wear. = نظيفة وجاهزة للبس.
    More comfortable than it looks. = مريحة أكثر مما تبدو.`),
  Accessories: lines(`
    Comes with its pouch and the card from the shop. = معها كيس الحفظ وبطاقة المتجر.
    Kept in a drawer between outings. = كانت محفوظة في الدرج بين المناسبات.
    Goes with nearly everything. = تناسب كل الملابس تقريباً.`),
  'Home & kitchen': lines(`
    It has brightened our home for years. = زيّنت بيتنا سنوات.
    Wiped, polished and ready for its new home. = منظفة وملمّعة وجاهزة لبيتها الجديد.
    Guests always asked where it came from. = كان الضيوف يسألون دائماً من أين اشتريناها.`),
  'Children & toys': lines(`
    All parts are there, I counted them. = كل الأجزاء موجودة، عددتها بنفسي.
    Clean, and much loved. = نظيفة ومحبوبة جداً.
    Kept three cousins busy for a whole summer. = شغلت ثلاثة من أبناء العم صيفاً كاملاً.`),
  'Sport & outdoors': lines(`
    Cleaned after every outing. = نُظّفت بعد كل استخدام.
    Lighter than it looks. = أخف مما تبدو.
    Good for a first season, and for many after it. = مناسبة للموسم الأول ولمواسم كثيرة بعده.`),
  'Books & hobbies': lines(`
    Good for starting, and good enough to stay with. = ممتازة للبداية وتكفي لما بعدها.
    Complete, nothing is missing. = كاملة لا ينقصها شيء.
    It has been waiting for a patient hand. = تنتظر يداً صبورة.`),
};

/** Reviews of sellers, by the number of stars. */
export const reviewTexts: Record<number, Localised[]> = {
  5: lines(`
    Exactly as described, and packed with care. = مطابقة للوصف تماماً ومغلّفة بعناية.
    Answered within minutes. Thank you! = رد خلال دقائق. شكراً!
    Even nicer than in the photos. = أجمل من الصور.
    My second purchase from this seller, and not the last. = شرائي الثاني من هذا البائع، ولن يكون الأخير.
    Friendly and honest about every scratch. = تعامل راقٍ وصدق في وصف كل خدش.`),
  4: lines(`
    Good item; delivery took a day longer than planned. = القطعة جيدة، لكن التوصيل تأخر يوماً.
    Happy with it. A little smaller than I thought. = راضٍ عنها، وهي أصغر قليلاً مما توقعت.
    Fair price and a kind seller. = سعر عادل وبائع لطيف.`),
  3: lines(`
    Works, but it needed cleaning first. = تعمل، لكنها احتاجت إلى تنظيف أولاً.
    All right for the price. = مناسبة مقابل السعر.`),
};

/*
 * Holds the text pages of the sample marketplace in English and Arabic. A page is either a piece
 * of HTML or, where `faqs` is given, a list of questions with their answers. The list is plain
 * data without ids, so the slug is what tells one page from another.
 */
import type { Localised } from '#/core/records';

/**
 * `content` is required, so a page that consists of questions still has to fill it in for both
 * languages.
 */
interface Page {
  /**
   * Slugs aren't in one uniform style: some have capitals, and one has an ampersand. Compare them
   * exactly as written; a lower-cased 'Help-Centre-Offers' no longer equals its page's slug.
   */
  slug: string;
  title: Localised;
  /** HTML. */
  content: Localised;
  /**
   * The topic stands on each question instead of around a group, and questions of one topic need
   * not be neighbours: here the order is buying, selling, buying. Code that groups them has to
   * gather a topic from the whole list.
   */
  faqs?: { topic: Localised; question: Localised; answer: Localised }[];
}

/**
 * Topics are shared constants, so that two questions on the same topic can't drift apart in
 * spelling and end up as two topics.
 */
const buying: Localised = { en: 'Buying', ar: 'الشراء' };
const selling: Localised = { en: 'Selling', ar: 'البيع' };

/**
 * The line breaks inside the backticks are part of the text. HTML shows them as a space at most,
 * and the continued lines start at the margin to keep indentation out of the string. The parcel
 * page repeats the weights of the box sizes in settings.ts, 3, 10 and 25 kg, so a change to one
 * has to be made in the other as well.
 */
export const pages: Page[] = [
  {
    slug: 'about-varkoo',
    title: { en: 'About Varko', ar: 'عن فاركو' },
    content: {
      en: `<p>Varko is the place where good things find a second home. Sellers show what they no longer need, buyers
find it nearby, and we carry it from door to door.</p><p>This is the <b>local marketplace</b>: its people and things
are invented.</p>`,
      ar: `<p>فاركو هو المكان الذي تجد فيه الأشياء الجميلة بيتاً ثانياً. يعرض البائعون ما لم يعودوا بحاجة إليه، ويجده
المشترون بالقرب منهم، ونحن ننقله من باب إلى باب.</p><p>هذا هو <b>السوق المحلي</b> للتجربة: أشخاصه وأشياؤه من الخيال.</p>`,
    },
  },
  {
    slug: 'frequenty-asked-questions',
    title: { en: 'Frequently asked questions', ar: 'الأسئلة الشائعة' },
    content: { en: '', ar: '' },
    faqs: [
      {
        topic: buying,
        question: { en: 'When will my order arrive?', ar: 'متى يصل طلبي؟' },
        answer: {
          en: 'Usually two days after the seller has packed it.',
          ar: 'عادةً بعد يومين من تغليف البائع للطلب.',
        },
      },
      {
        topic: selling,
        question: { en: 'When do I get my money?', ar: 'متى أستلم أموالي؟' },
        answer: {
          en: 'As soon as the buyer has confirmed the delivery, the amount is in your wallet.',
          ar: 'بمجرد أن يؤكد المشتري الاستلام يصل المبلغ إلى محفظتك.',
        },
      },
      {
        topic: buying,
        question: { en: 'Can I return an item?', ar: 'هل يمكنني إرجاع القطعة؟' },
        answer: {
          en: 'Yes, where the seller accepts returns, or when the item differs from its description.',
          ar: 'نعم، إذا كان البائع يقبل الإرجاع أو كانت القطعة مختلفة عن وصفها.',
        },
      },
    ],
  },
  {
    slug: 'privacy-policy',
    title: { en: 'Privacy policy', ar: 'سياسة الخصوصية' },
    content: {
      en: `<p>We keep what we need to run the marketplace, and nothing else.</p><ul><li>Your name and address go to the
courier who delivers to you.</li><li>Your mobile number is never shown to other users.</li></ul>`,
      ar: `<p>نحتفظ بما نحتاج إليه لتشغيل السوق فقط.</p><ul><li>يصل اسمك وعنوانك إلى المندوب الذي يوصل إليك.</li>
<li>لا يظهر رقم هاتفك للمستخدمين الآخرين أبداً.</li></ul>`,
    },
  },
  {
    slug: 'terms-&-conditions',
    title: { en: 'Terms of use', ar: 'شروط الاستخدام' },
    content: {
      en: `<p>Describe your items honestly, pay and pack on time, and be kind to each other.</p><p>Weapons, medicine and
living animals can't be sold here.</p>`,
      ar: `<p>صف قطعك بصدق، وادفع وغلّف في الموعد، وتعامل بلطف مع الآخرين.</p><p>لا يجوز هنا بيع الأسلحة والأدوية
والحيوانات الحية.</p>`,
    },
  },
  {
    slug: 'Help-Centre-Parcels',
    title: { en: 'How large may a parcel be?', ar: 'ما الحجم المسموح للطرد؟' },
    content: {
      en: `<p style="line-height: 30px">Choose the size that your packed item fits into.</p><table><tr><th>Size</th>
<th>Weight</th></tr><tr><td>Small</td><td>up to 3 kg</td></tr><tr><td>Medium</td><td>up to 10 kg</td></tr><tr>
<td>Large</td><td>up to 25 kg</td></tr></table>`,
      ar: `<p style="line-height: 30px">اختر الحجم الذي يتسع لقطعتك بعد تغليفها.</p><table><tr><th>الحجم</th>
<th>الوزن</th></tr><tr><td>صغير</td><td>حتى 3 كغ</td></tr><tr><td>متوسط</td><td>حتى 10 كغ</td></tr><tr>
<td>كبير</td><td>حتى 25 كغ</td></tr></table>`,
    },
  },
  {
    slug: 'Help-Centre-Offers',
    title: { en: 'Making an offer', ar: 'تقديم عرض' },
    content: {
      en: '<p>Sellers answer an offer in the chat. Once accepted, its price is yours until the time shown runs out.</p>',
      ar: '<p>يرد البائع على العرض في المحادثة. وبعد قبوله يبقى السعر لك حتى انتهاء الوقت الظاهر.</p>',
    },
  },
];

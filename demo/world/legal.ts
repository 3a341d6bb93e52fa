/*
 * Supplies the vendor's terms and privacy policy for a world, and the list of firms that process
 * its data. The texts are constants, while the days are reckoned from madeOn and so move with the
 * world. Whether the residence has started decides if the terms still lie ahead, unaccepted, or
 * are in force and accepted. The list of firms depends on no world: its days are fixed and its
 * readers share one array.
 */
import { addDays, type IsoDay, type IsoInstant } from "./days";
import { atOffice } from "./moneyIn";
import type { Words } from "./words";
import { part } from "./world";

export interface Legal {
  id: string;
  kind: "TERMS" | "PRIVACY";
  title: Words;
  /**
   * The id ends in the same number, as "terms-3", so the two have to change together.
   */
  version: string;
  /**
   * May lie ahead: 30 days after madeOn for the terms of a started residence, 60 days before it
   * otherwise.
   */
  from: IsoDay;
  body: Words;
  mustAccept: boolean;
  /**
   * Null has two meanings, told apart by mustAccept: the terms are still waiting, or, as with the
   * privacy policy, nobody is asked.
   */
  accepted: { at: IsoInstant; by: string } | null;
}

/**
 * Line breaks are part of the text: a blank line parts the sections, and the first line of each is
 * its heading. Indenting the lines to match the code would put spaces into the document. Both
 * languages carry the same five sections and the same terms of 15 and 90 days, so a change to one
 * needs the other.
 */
const TERMS: Words = {
  fr: `1. Objet
Nelvo met à la disposition du syndic une application pour tenir les comptes et suivre la vie de la résidence.

2. Données de la résidence
Les données saisies appartiennent à la résidence. Le syndic peut en demander une archive complète à tout moment.

3. Abonnement
L’abonnement est facturé au mois, selon le nombre de lots actifs le jour de la facture. Chaque facture est payable sous 15 jours.

4. Assistance
Les agents de Nelvo n’entrent dans les données de la résidence que pour répondre à une demande. Chaque visite est notée et visible par le syndic.

5. Fin de l’abonnement
L’abonnement peut être arrêté à la fin de chaque mois. Les données restent consultables pendant 90 jours.`,
  ar: `1. الموضوع
تضع نلفو رهن إشارة السنديك تطبيقًا لمسك الحسابات وتتبع حياة الإقامة.

2. معطيات الإقامة
المعطيات المدخلة ملك للإقامة. يمكن للسنديك أن يطلب أرشيفًا كاملًا لها في أي وقت.

3. الاشتراك
يُفوتر الاشتراك شهريًا حسب عدد الوحدات النشطة يوم الفاتورة. تؤدى كل فاتورة داخل أجل 15 يومًا.

4. المساعدة
لا يدخل أعوان نلفو إلى معطيات الإقامة إلا للجواب عن طلب. تُسجَّل كل زيارة ويطلع عليها السنديك.

5. نهاية الاشتراك
يمكن إيقاف الاشتراك عند نهاية كل شهر. تبقى المعطيات متاحة للاطلاع لمدة 90 يومًا.`,
};

const PRIVACY: Words = {
  fr: `Nelvo traite les données des copropriétaires pour le compte du syndic, et pour rien d’autre.

Chaque copropriétaire peut demander au syndic de voir ses données, de les corriger ou de les effacer.

Les données sont gardées au Maroc et sauvegardées chaque nuit.`,
  ar: `تعالج نلفو معطيات الملاك لحساب السنديك، ولا لشيء آخر.

يمكن لكل مالك أن يطلب من السنديك الاطلاع على معطياته أو تصحيحها أو حذفها.

تُحفظ المعطيات في المغرب، وتؤخذ منها نسخة احتياطية كل ليلة.`,
};

/** The vendor's documents. New terms wait to be accepted; whoever has just subscribed has accepted them. */
export const legalOf = part("legal", ({ recipe, madeOn }): Legal[] => [
  {
    id: "terms-3",
    kind: "TERMS",
    title: { fr: "Conditions d’utilisation", ar: "شروط الاستعمال" },
    version: "3",
    from: addDays(madeOn, recipe.started ? 30 : -60),
    body: TERMS,
    mustAccept: true,
    accepted: recipe.started ? null : { at: atOffice(addDays(madeOn, -1), 3), by: "Samira Alaoui" },
  },
  {
    id: "privacy-2",
    kind: "PRIVACY",
    title: { fr: "Politique de confidentialité", ar: "سياسة الخصوصية" },
    version: "2",
    from: addDays(madeOn, -400),
    body: PRIVACY,
    mustAccept: false,
    accepted: null,
  },
]);

/**
 * The type is inferred, so an entry that lacks a language is not caught here, only where Words are
 * asked for.
 */
export const SUB_PROCESSORS = [
  {
    name: "Hébergement Al Amane",
    purpose: { fr: "Hébergement des données", ar: "استضافة المعطيات" },
    country: { fr: "Maroc", ar: "المغرب" },
    data: { fr: "Toutes les données de la résidence", ar: "كل معطيات الإقامة" },
    since: "2023-02-01",
  },
  {
    name: "Courrier Express",
    purpose: { fr: "Envoi des e-mails", ar: "إرسال البريد الإلكتروني" },
    country: { fr: "France", ar: "فرنسا" },
    data: { fr: "Noms et adresses e-mail", ar: "الأسماء وعناوين البريد الإلكتروني" },
    since: "2024-09-15",
  },
];

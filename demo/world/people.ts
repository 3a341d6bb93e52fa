/*
 * Draws names and phone numbers for the demo world from fixed lists. All randomness comes from the
 * `Chance` passed in, so the same seed and the same order of calls give the same people.
 */
import type { Chance } from "./random";

const FIRST_NAMES = [
  "Youssef",
  "Fatima Zahra",
  "Mohamed",
  "Khadija",
  "Rachid",
  "Meryem",
  "Abdelhak",
  "Nadia",
  "Karim",
  "Salma",
  "Mustapha",
  "Imane",
  "Driss",
  "Latifa",
  "Anas",
  "Ghita",
  "Said",
  "Houda",
  "Brahim",
  "Asmaa",
  "Jamal",
  "Zineb",
  "Omar",
  "Naima",
] as const;

const LAST_NAMES = [
  "Benjelloun",
  "El Idrissi",
  "Tazi",
  "Amrani",
  "Lahlou",
  "Berrada",
  "Ouazzani",
  "Chraibi",
  "El Fassi",
  "Bennani",
  "Sebti",
  "Kabbaj",
  "Naciri",
  "Skalli",
  "El Mansouri",
  "Ait Lahcen",
  "Bouzidi",
  "Zniber",
  "Filali",
  "Hajji",
  "Rami",
  "Cherkaoui",
  "El Ghali",
  "Tahiri",
] as const;

/** Some owners gave their name in Arabic, and it was written down so. */
const ARABIC_NAMES = [
  "عبد الرحمان الصقلي",
  "فاطمة أوبلا",
  "الحسين أيت علي",
  "رقية بنسعيد",
  "محمد العربي الغزواني",
  "زهرة المرابط",
  "عبد السلام بوعزة",
  "نجاة الوزاني",
] as const;

const COMPANIES = ["Société Tamaris Immo", "Épicerie Baraka SARL", "Cabinet Nour Dentaire"] as const;

/**
 * In 14 cases of a hundred a whole Arabic name, otherwise one of 24 × 24 = 576 pairs. The first
 * way takes two draws and the second three, so changing the percentage can shift whatever is drawn
 * next.
 */
export const personName = (luck: Chance): string =>
  luck.holds(14) ? luck.pick(ARABIC_NAMES) : `${luck.pick(FIRST_NAMES)} ${luck.pick(LAST_NAMES)}`;

/**
 * Nothing prevents the same company from being drawn twice.
 */
export const companyName = (luck: Chance): string => luck.pick(COMPANIES);

/** Numbers of a range that nobody was given. */
export const phoneNumber = (luck: Chance): string => `+2126000${String(luck.between(10_000, 99_999))}`;

export const BANKS = ["Banque Al Manar", "Crédit du Détroit", "Banque Argana"] as const;

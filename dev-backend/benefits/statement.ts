import {
  BenefitApiDomain,
  CategoryApiDomain,
  GroupApiDomain,
  StatementOfBenefitsApiDomain,
} from '../../contracts/benefits/statement/statement-of-benefits';
import { now } from './wallets';

type Line = readonly [category: string, group: string, benefit: string, amount: number];

/** What each person has received this year. In earlier years, it was a little less. */
const received: Readonly<Record<string, readonly Line[]>> = {
  parent: [
    ['Family', 'Children', 'Family grant', 3600],
    ['Family', 'Children', 'Preschool subsidy', 5240],
    ['Family', 'Household', 'Food credits', 240],
    ['Work and learning', 'Skills', 'Mentavo Credit', 500],
  ],
  senior: [
    ['Health', 'Clinics', 'Subsidised visits', 412.5],
    ['Retirement', 'Cash', 'Ambrelle Scheme', 3000],
    ['Retirement', 'Cash', 'Tollvane', 950],
  ],
  serviceman: [['National service', 'Credits', 'QJ Excellence Award', 100]],
};

const YEARS = 4;

const sumOf = (lines: readonly Line[]) => lines.reduce((sum, [, , , amount]) => sum + amount, 0);

/** Groups lines by the names in one column, in the order in which the names first appear. */
const grouped = <T>(lines: readonly Line[], column: 0 | 1, make: (name: string, own: readonly Line[]) => T) =>
  [...new Set(lines.map((line) => line[column]))].map((name) =>
    make(
      name,
      lines.filter((line) => line[column] === name),
    ),
  );

/** Undefined for years without a statement. There is one for this year and for each of the three years before. */
export function statementOf(person: string, year: number): StatementOfBenefitsApiDomain | undefined {
  const age = now().year() - year;
  if (!(age >= 0 && age < YEARS)) return undefined;
  const lines = (received[person] ?? []).map(
    ([category, group, benefit, amount]): Line => [category, group, benefit, Math.round(amount * (1 - age * 0.05))],
  );
  return new StatementOfBenefitsApiDomain({
    benefitsYear: String(year),
    benefitsTotalAmount: sumOf(lines),
    categories: grouped(
      lines,
      0,
      (categoryTitle, inCategory) =>
        new CategoryApiDomain({
          categoryTitle,
          categoryTotalAmount: sumOf(inCategory),
          groups: grouped(
            inCategory,
            1,
            (groupTitle, inGroup) =>
              new GroupApiDomain({
                groupTitle,
                groupTotalAmount: sumOf(inGroup),
                benefits: inGroup.map(
                  ([, , benefitTitle, benefitAmount]) => new BenefitApiDomain({ benefitTitle, benefitAmount }),
                ),
              }),
          ),
        }),
    ),
  });
}

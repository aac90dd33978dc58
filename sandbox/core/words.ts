/** productCampaign -> product-campaign */
const kebab = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
const camel = (path: string) => path.replace(/-(.)/g, (_, letter: string) => letter.toUpperCase());

function plural(word: string) {
  if (/(data|news)$/.test(word)) return word;
  if (/[^aeiou]y$/.test(word)) return word.replace(/y$/, "ies");
  if (/quiz$/.test(word)) return `${word}zes`;
  return word + (/(s|x|ch|sh)$/.test(word) ? "es" : "s");
}

function singular(word: string) {
  if (/(data|news)$/.test(word)) return word;
  if (/ies$/.test(word)) return word.replace(/ies$/, "y");
  if (/quizzes$/.test(word)) return word.replace(/zes$/, "");
  return word.replace(/(s|x|ch|sh)es$/, "$1").replace(/([^s])s$/, "$1");
}

/** The table that a relation leads to by its name: "company" -> "companies", "userDetail" -> "user-details". */
export const tableOf = (relation: string) => plural(kebab(relation));

/** The field in which other tables name a record of this one: "product-campaigns" -> "productCampaignId". */
export const keyOf = (table: string) => `${camel(singular(table))}Id`;

/** The field that holds a list of ids: "accessRoutes" -> "accessRouteIds". */
export const listKeyOf = (relation: string) => `${singular(relation)}Ids`;

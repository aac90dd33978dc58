/*
 * Supplies sample store checklists and past answers to them. The nested texts in configs become
 * numbered groups and items; the checklists table then reads those finished rows back through db,
 * so an answer repeats the ids and texts of its question. Chance decides which store and user have
 * an evaluation, and answered adds the replies and the grade.
 */
import { picture } from "../core/pictures.ts";
import type { Tables } from "../core/tables.ts";

/** What is looked at in a store, by configuration and group. */
const configs: Record<string, Record<string, [question: string, instructions?: string][]>> = {
  "Exposição de produtos": {
    Vitrine: [
      ["Os lançamentos estão na vitrine?", "Confira se há pelo menos dois lançamentos do mês."],
      ["Os preços estão visíveis da calçada?"],
      ["A iluminação da vitrine funciona?"],
    ],
    "Área de TVs": [
      ["As TVs estão ligadas com o vídeo da marca?", "O vídeo fica na entrada USB 1."],
      ["O suporte de parede está limpo e firme?"],
      ["Há controle remoto para demonstração?"],
    ],
    "Linha branca": [
      ["As etiquetas de energia estão coladas?"],
      ["Os produtos estão sem riscos ou amassados?", "Fotografe qualquer avaria."],
    ],
  },
  "Material de campanha": {
    Cartazes: [
      ["O cartaz da campanha do mês está exposto?"],
      ["O código do cartaz está legível?", "O código tem a forma AUR-1234."],
    ],
    Equipe: [
      ["A equipe conhece as campanhas em andamento?"],
      ["Todos os vendedores têm acesso ao aplicativo?"],
    ],
  },
};

export default {
  "checklist-configs": {
    internal: true,
    // Ids come from positions, so inserting a text renumbers what follows it. The third question
    // of "Área de TVs" has i = 0, j = 1 and k = 2, which gives group 11 and configId 1012. With
    // more than ten questions in a group, j * 10 + k would run into the next group's numbers.
    rows: () =>
      Object.entries(configs).map(([description, groups], i) => ({
        description,
        reminderDays: i === 0 ? null : [7, 15, 30],
        groups: Object.entries(groups).map(([label, questions], j) => ({
          id: (i + 1) * 10 + j,
          label,
          items: questions.map(([question, instructions = null], k) => ({
            configId: (i + 1) * 1000 + j * 10 + k,
            description: question,
            instructions,
          })),
        })),
      })),
  },

  /** Past evaluations, with the answers as they were sent. */
  checklists: {
    rows: ({ db, make }) =>
      db.rows("checklist-configs").flatMap(({ id: configId, groups }) =>
        [1, 2, 3].flatMap((storeId) =>
          [2, 10].flatMap((userId) =>
            make.chance(0.75)
              ? [
                  {
                    configId,
                    storeId,
                    userId,
                    details: "",
                    ...answered(groups, make.int(1, 5), make.day(-make.int(5, 40), "15:00")),
                    nextReminder: make.day(make.int(3, 20), "15:00"),
                  },
                ]
              : [],
          ),
        ),
      ),
  },
} satisfies Tables;

/** One item was not as it should be. */
function answered(groups: any[], wrong: number, created: string) {
  // Runs on across the groups, so wrong means a place in the whole checklist: 4 is the first
  // question of the second group when the first has three.
  let position = 0;
  const filled = groups.map((group) => ({
    ...group,
    items: group.items.map((item: any) => {
      const isWrong = ++position === wrong;
      return {
        ...item,
        status: isWrong ? "NAO" : "SIM",
        comments: isWrong ? "Avisei a gerente da loja." : null,
        reminder: null,
        picture: isWrong ? picture("product", "Vitrine da loja") : null,
        created,
      };
    }),
  }));
  // Needs the map above to have run, since position is then the number of items: with eight, 7 / 8
  // is 87.5 percent and the grade 88.
  return { groups: filled, grade: Math.round(((position - 1) / position) * 100), created };
}

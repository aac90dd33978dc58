/**
 * Turns the quiz texts into numbered subjects, questions and answers, once on load. The texts go
 * from subjects through built, which gives out ids, marks the right answer and sorts, into
 * quizzes, which adds the rules for passing. The two lists are joined by position, so their order
 * must agree.
 */
type Question = [question: string, ...answers: string[]];

/** The right answer stands first here; participants get the answers in the order of their texts. */
const subjects: [description: string, questions: Question[]][][] = [
  [
    [
      "Imagem",
      [
        [
          "Qual é a resolução de uma TV 4K?",
          "3840 x 2160 pixels",
          "1920 x 1080 pixels",
          "1280 x 720 pixels",
          "7680 x 4320 pixels",
        ],
        [
          "Para uma sala em que o sofá fica a 2,5 metros da TV, qual tamanho você recomenda?",
          "55 polegadas",
          "32 polegadas",
          "85 polegadas",
        ],
        [
          "O que o cliente ganha com o modo Cinema?",
          "Cores como o diretor do filme as pensou",
          "Economia na conta de luz",
          "Som mais alto",
        ],
      ],
    ],
    [
      "Atendimento",
      [
        [
          "O cliente joga videogame. O que você destaca primeiro?",
          "O baixo tempo de resposta",
          "O suporte de parede",
          "A garantia estendida",
        ],
        ["Quanto dura a garantia das TVs Aurik?", "2 anos", "3 meses", "6 meses", "10 anos"],
        [
          "Onde o cliente registra a TV para ativar a garantia?",
          "No site da Aurik, com a nota fiscal",
          "Na prefeitura",
          "Não precisa registrar",
        ],
      ],
    ],
  ],
  [
    [
      "Cozinha",
      [
        [
          "Qual cooktop só funciona com panelas de fundo magnético?",
          "O de indução",
          "O elétrico",
          "O de gás",
        ],
        ["Quantos litros tem o micro-ondas Aurik?", "30 litros", "12 litros", "60 litros"],
        [
          "O que significa Frost Free?",
          "A geladeira não forma gelo",
          "A geladeira não usa energia",
          "A geladeira faz gelo mais rápido",
        ],
        [
          "Qual selo mostra o consumo de energia?",
          "A etiqueta de eficiência energética",
          "O manual de instruções",
          "A nota fiscal",
        ],
      ],
    ],
  ],
];

/**
 * One counter serves subjects, questions and answers, so no two of them share an id. The first
 * subject is 1, its first question 2, that question's four answers 3 to 6 and the next question 7;
 * text inserted early moves all later ids.
 */
let lastId = 0;
const next = () => ++lastId;

/**
 * An answer counts as correct when its text equals the first one, so the texts within a question
 * must differ. Sorting then hides its place: "3840 x 2160 pixels" is written first but comes
 * third.
 */
const built = subjects.map((list) =>
  list.map(([description, questions]) => ({
    id: next(),
    description,
    questions: questions.map(([question, right, ...wrong]) => ({
      id: next(),
      question,
      answers: [right, ...wrong]
        .map((answer) => ({ id: next(), answer, correct: answer === right }))
        .sort((a, b) => a.answer!.localeCompare(b.answer!)),
    })),
  })),
);

/**
 * The campaign must match a name in plans.ts. Scores count questions: the TV quiz needs 4 of 6,
 * the kitchen quiz 3 of 4. The TV campaign's texts also state its 4 answers and three attempts, so
 * change them together.
 */
export const quizzes = [
  { campaign: "Quiz TVs 4K", attempts: 3, passingScore: 4, reward: 40, subjects: built[0]! },
  { campaign: "Quiz Cozinha Aurik", attempts: 2, passingScore: 3, reward: 25, subjects: built[1]! },
];

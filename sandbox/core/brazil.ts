/**
 * Holds Brazilian names, streets, states and cities as plain data for other modules to draw on.
 * `words` cuts a text at each comma followed by one space, so entries keep their inner spaces, and
 * a comma without a space would leave two entries joined. The cities name their state by the
 * initials that `states` lists, but a state may have no city, as Acre has none. Their postal codes
 * are text because a leading zero counts, as in "05", and are two or three digits long. Their
 * districts remain one text, which the reader has to cut in the same way.
 */
const words = (text: string) => text.split(", ");

/**
 * Double names such as "Ana Paula" are single entries, since only the comma divides; code that
 * wants one word must cut them itself. No entry stands in `maleNames` as well, so a name tells
 * which list it came from.
 */
export const femaleNames = words(
  "Adriana, Aline, Amanda, Ana Paula, Beatriz, Bruna, Camila, Carla, Cláudia, Cristiane, Daniela, Débora, Elaine, Fabiana, Fernanda, Gabriela, Helena, Isabela, Jéssica, Joana, Juliana, Larissa, Letícia, Luciana, Márcia, Mariana, Natália, Patrícia, Priscila, Rafaela, Renata, Sandra, Simone, Sônia, Tatiane, Thaís, Vanessa, Vitória",
);

/**
 * Accents are part of the entries: "Antônio" does not equal "Antonio", so a comparison with text
 * typed without them has to fold both sides first.
 */
export const maleNames = words(
  "Alexandre, Anderson, André, Antônio, Bruno, Caio, Carlos, César, Daniel, Diego, Edson, Eduardo, Fábio, Felipe, Fernando, Francisco, Gabriel, Gilberto, Guilherme, Gustavo, Henrique, Igor, João Pedro, José Carlos, Júlio, Leandro, Leonardo, Lucas, Luís, Marcelo, Márcio, Mateus, Otávio, Paulo, Rafael, Renato, Ricardo, Rodrigo, Sérgio, Thiago, Vinícius, Wesley",
);

/**
 * Each entry is a single word without a particle such as "da", so cutting a full name at its last
 * space gives the entry back whole, even after a double name like "João Pedro".
 */
export const surnames = words(
  "Almeida, Alves, Amaral, Andrade, Araújo, Barbosa, Barros, Batista, Borges, Cardoso, Carvalho, Castro, Coelho, Correia, Costa, Dias, Duarte, Farias, Ferreira, Freitas, Gomes, Gonçalves, Guimarães, Lima, Lopes, Machado, Magalhães, Marques, Martins, Melo, Mendes, Monteiro, Moraes, Moreira, Moura, Nascimento, Nogueira, Nunes, Oliveira, Pereira, Pinto, Queiroz, Ramos, Rezende, Ribeiro, Rocha, Rodrigues, Santana, Santos, Silva, Siqueira, Souza, Tavares, Teixeira, Vieira, Xavier",
);

/**
 * The kind of street belongs to the entry, the house number does not. A number written in the
 * usual way, "Rua Tiradentes, 10", would be cut into two entries, "Rua Tiradentes" and "10".
 */
export const streets = words(
  "Rua das Acácias, Rua Quinze de Novembro, Avenida Brasil, Rua Sete de Setembro, Rua Tiradentes, Avenida Getúlio Vargas, Rua Dom Pedro II, Rua das Palmeiras, Rua Marechal Deodoro, Avenida Independência, Rua Santos Dumont, Rua São João, Rua Treze de Maio, Avenida Rui Barbosa, Rua do Comércio, Rua Castro Alves, Rua Bela Vista, Avenida Presidente Vargas, Rua Machado de Assis, Rua José Bonifácio, Rua das Flores, Avenida Santos Andrade, Rua Barão do Rio Branco, Rua Princesa Isabel",
);

/** Initials, name and official code. */
export const states: [initials: string, name: string, code: number][] = [
  ["AC", "Acre", 12],
  ["AL", "Alagoas", 27],
  ["AM", "Amazonas", 13],
  ["AP", "Amapá", 16],
  ["BA", "Bahia", 29],
  ["CE", "Ceará", 23],
  ["DF", "Distrito Federal", 53],
  ["ES", "Espírito Santo", 32],
  ["GO", "Goiás", 52],
  ["MA", "Maranhão", 21],
  ["MG", "Minas Gerais", 31],
  ["MS", "Mato Grosso do Sul", 50],
  ["MT", "Mato Grosso", 51],
  ["PA", "Pará", 15],
  ["PB", "Paraíba", 25],
  ["PE", "Pernambuco", 26],
  ["PI", "Piauí", 22],
  ["PR", "Paraná", 41],
  ["RJ", "Rio de Janeiro", 33],
  ["RN", "Rio Grande do Norte", 24],
  ["RO", "Rondônia", 11],
  ["RR", "Roraima", 14],
  ["RS", "Rio Grande do Sul", 43],
  ["SC", "Santa Catarina", 42],
  ["SE", "Sergipe", 28],
  ["SP", "São Paulo", 35],
  ["TO", "Tocantins", 17],
];

/** Name, state, area code, first digits of the postal code, and districts. */
export const cities: [name: string, state: string, ddd: string, postalCode: string, districts: string][] = [
  [
    "São Paulo",
    "SP",
    "11",
    "05",
    "Pinheiros, Lapa, Santana, Tatuapé, Santo Amaro, Itaquera, Vila Mariana, Penha",
  ],
  ["Guarulhos", "SP", "11", "070", "Centro, Vila Galvão, Bonsucesso"],
  ["Campinas", "SP", "19", "130", "Cambuí, Centro, Barão Geraldo, Ouro Verde"],
  ["Santos", "SP", "13", "110", "Gonzaga, Boqueirão, Centro"],
  ["Ribeirão Preto", "SP", "16", "140", "Centro, Jardim Sumaré, Campos Elíseos"],
  ["Sorocaba", "SP", "15", "180", "Centro, Campolim, Éden"],
  ["Rio de Janeiro", "RJ", "21", "20", "Tijuca, Madureira, Méier, Campo Grande, Copacabana, Barra da Tijuca"],
  ["Niterói", "RJ", "21", "240", "Icaraí, Centro, Fonseca"],
  ["Belo Horizonte", "MG", "31", "30", "Savassi, Barreiro, Venda Nova, Centro"],
  ["Uberlândia", "MG", "34", "384", "Centro, Santa Mônica, Tibery"],
  ["Juiz de Fora", "MG", "32", "360", "Centro, São Mateus, Benfica"],
  ["Vitória", "ES", "27", "290", "Praia do Canto, Jardim Camburi, Centro"],
  ["Curitiba", "PR", "41", "80", "Batel, Portão, Centro, Boa Vista"],
  ["Londrina", "PR", "43", "860", "Centro, Gleba Palhano, Cinco Conjuntos"],
  ["Florianópolis", "SC", "48", "880", "Centro, Trindade, Estreito"],
  ["Joinville", "SC", "47", "892", "Centro, América, Iririú"],
  ["Porto Alegre", "RS", "51", "90", "Moinhos de Vento, Centro Histórico, Cavalhada"],
  ["Caxias do Sul", "RS", "54", "950", "Centro, São Pelegrino, Lourdes"],
  ["Salvador", "BA", "71", "40", "Pituba, Brotas, Cajazeiras, Itapuã"],
  ["Feira de Santana", "BA", "75", "440", "Centro, Kalilândia, Tomba"],
  ["Recife", "PE", "81", "50", "Boa Viagem, Casa Forte, Boa Vista"],
  ["Fortaleza", "CE", "85", "60", "Aldeota, Messejana, Parangaba"],
  ["Natal", "RN", "84", "590", "Tirol, Alecrim, Ponta Negra"],
  ["João Pessoa", "PB", "83", "580", "Manaíra, Centro, Mangabeira"],
  ["Belém", "PA", "91", "660", "Nazaré, Umarizal, Marco"],
  ["Manaus", "AM", "92", "690", "Centro, Adrianópolis, Cidade Nova"],
  ["Brasília", "DF", "61", "70", "Asa Norte, Asa Sul, Taguatinga, Ceilândia"],
  ["Goiânia", "GO", "62", "740", "Setor Bueno, Centro, Campinas"],
  ["Cuiabá", "MT", "65", "780", "Centro Norte, Goiabeiras, Coxipó"],
  ["Campo Grande", "MS", "67", "790", "Centro, Jardim dos Estados, Moreninhas"],
];

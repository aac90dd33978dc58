/*
 * Turns the menu of the office into access routes and works out which of them each role opens.
 * Groups and sections are rows of one table, where a section points to its group through
 * accessRouteId. Roles name what they open by group label or section path, and these are resolved
 * to ids against the finished routes, so the routes have to exist first. A label or path changed
 * in the menu must be changed in the roles as well, since an entry that matches nothing is passed
 * over without an error.
 */
import { hasList, type Tables } from "../core/tables.ts";

/** The menu of the office: groups with their sections. */
const menu: Record<string, [path: string, label: string][]> = {
  Campanhas: [
    ["/campaigns/list", "Campanhas"],
    ["/campaigns/list/add", "Nova campanha"],
    ["/campaigns/cards", "Campanhas do mês"],
    ["/campaigns/products", "Produtos"],
    ["/campaigns/audience", "Audiência"],
    ["/campaigns/target-groups", "Grupos de metas"],
    ["/campaigns/reward-distributions", "Distribuição de prêmios"],
    ["/campaigns/banners", "Banners"],
    ["/campaigns/regulations", "Regulamentos"],
    ["/campaigns/ranking", "Ranking"],
  ],
  Validação: [
    ["/validation/validations", "Lotes de Validação"],
    ["/validation/approvals", "Aprovação de lotes"],
    ["/validation/records", "Validações"],
    ["/validation/sales", "Vendas registradas"],
  ],
  Prêmios: [
    ["/awards/catalogue", "Catálogo"],
    ["/awards/app", "Prêmios por aplicativo"],
    ["/awards/blocks", "Bloqueios"],
    ["/awards/exchanges", "Trocas"],
    ["/awards/deliveries", "Entregas"],
    ["/awards/permissions", "Permissões"],
  ],
  Financeiro: [
    ["/finance/vendor", "Financeiro do fornecedor"],
    ["/finance/credits", "Créditos"],
    ["/finance/manual-payments", "Pagamentos manuais"],
  ],
  Consumidores: [
    ["/consumers/send", "Enviar prêmio"],
    ["/consumers/rewards", "Prêmios enviados"],
    ["/consumers/requests", "Solicitações"],
  ],
  Gerenciar: [
    ["/manage/users", "Usuários"],
    ["/manage/stores", "Lojas"],
    ["/manage/networks", "Redes"],
    ["/manage/vendors", "Fornecedores"],
    ["/manage/roles", "Perfis de acesso"],
    ["/manage/role-overview", "Cargos e hierarquia"],
    ["/manage/role-requests", "Solicitações de cargo"],
    ["/manage/role-approval", "Aprovação de cargos"],
  ],
  Comunicação: [
    ["/communication/news", "Comunicados"],
    ["/communication/notifications", "Notificações"],
  ],
  Dashboards: [
    ["/dashboards/sales", "Vendas"],
    ["/dashboards/invoices", "Notas fiscais"],
    ["/dashboards/participation", "Participação"],
    ["/dashboards/adoption", "Adesão das redes"],
    ["/dashboards/points", "Pontos"],
    ["/dashboards/seller-score", "Score dos vendedores"],
  ],
  Gráficos: [
    ["/charts/1", "Gráfico 1"],
    ["/charts/2", "Gráfico 2"],
    ["/charts/3", "Gráfico 3"],
    ["/charts/4", "Gráfico 4"],
    ["/charts/7", "Gráfico 7"],
    ["/charts/10", "Gráfico 10"],
    ["/charts/11", "Gráfico 11"],
    ["/charts/14", "Gráfico 14"],
  ],
  Relatórios: [
    ["/reports/vendor", "Relatórios do fornecedor"],
    ["/reports/sales", "Vendas"],
    ["/reports/sale-registrations", "Registros de vendas"],
    ["/reports/custom", "Relatórios personalizados"],
    ["/reports/access", "Acesso administrativo"],
    ["/reports/access-log", "Registro de acessos"],
    ["/reports/tax", "Relatório tributário"],
    ["/reports/tickets", "Atendimentos"],
    ["/reports/productivity", "Produtividade"],
    ["/reports/invites", "Convites"],
    ["/reports/commission", "Comissões"],
    ["/reports/clients", "Relatórios de clientes"],
    ["/reports/contracts", "Contratos"],
    ["/reports/acceptances", "Aceites"],
    ["/reports/legacy-site", "Sistema anterior"],
  ],
  Cargas: [
    ["/loads/system", "Cargas do sistema"],
    ["/loads/sale-sheets", "Planilhas de vendas"],
    ["/loads/card-sheets", "Planilhas de cartões"],
    ["/loads/auction", "Leilão"],
  ],
  Master: [
    ["/master/known-products", "Produtos conhecidos"],
    ["/master/campaign-details", "Rastreamento de Campanha"],
    ["/master/checkpoints", "Versões de hierarquia"],
    ["/master/test-users", "Usuários de teste"],
    ["/master/activations", "Ativações"],
    ["/master/stores", "Lojas (lista simples)"],
    ["/master/networks", "Redes (editor simples)"],
    ["/master/map", "Mapa"],
    ["/master/ad-campaign", "Campanha de anúncios"],
  ],
  Migração: [["/migration", "Migração de planos"]],
};

/** Each role with the groups, or single sections, that it opens. */
const roles: [id: number, name: string, description: string, opens: string[]][] = [
  [1, "Administrador Master", "Acesso a toda a plataforma", Object.keys(menu)],
  [
    2,
    "Administrador",
    "Campanhas, validações e relatórios de um fornecedor",
    [
      ...Object.keys(menu).filter((group) => !["Gerenciar", "Master", "Cargas", "Migração"].includes(group)),
      ...menu.Gerenciar!.map(([path]) => path).filter((path) => path !== "/manage/roles"),
      "/master/campaign-details",
    ],
  ],
  [
    3,
    "Operacional Lumora",
    "Operação diária da plataforma",
    ["Validação", "Prêmios", "Gerenciar", "Cargas", "/reports/access"],
  ],
  [
    4,
    "Suporte N1",
    "Atendimento aos participantes",
    ["/manage/users", "/manage/stores", "/reports/access", "/reports/tickets"],
  ],
  [5, "Financeiro", "Créditos, pagamentos e impostos", ["Financeiro", "/reports/tax"]],
  [6, "Marketing", "Comunicação com os participantes", ["Comunicação", "/campaigns/banners"]],
  [
    9,
    "Varejo",
    "Acompanhamento das lojas de uma rede",
    ["/campaigns/list", "/campaigns/list/add", "/manage/stores", "Dashboards", "/reports/vendor"],
  ],
];

export default {
  "access-routes": {
    // Lists each group directly before its sections, in the order in which the menu is written.
    rows: () =>
      Object.entries(menu).flatMap(([group, sections], i) => {
        // Groups count in hundreds and their sections follow on: Campanhas is 100 with 101 to 110,
        // Validação is 200 with 201 to 204. A group can hold 99 sections before its ids run into
        // the next one. A group inserted in the middle moves the ids of those after it, so other
        // code should not hold on to these numbers.
        const id = (i + 1) * 100;
        // The path is the key of a section, and the parent id is what later leads from it to the
        // label of its group.
        const accessRoutes = sections.map(([key, label], j) => ({
          id: id + j + 1,
          key,
          label,
          accessRouteId: id,
        }));
        // Sections are returned twice, nested in their group for the tree and as rows of their
        // own, so that they can be found by id. The key of a group is null, as it has no page
        // itself.
        return [{ id, key: null, label: group, accessRouteId: null, accessRoutes }, ...accessRoutes];
      }),
    // The list is a tree: the groups, each with its sections.
    only: () => ({ accessRouteId: null }),
  },
  roles: {
    // The ids of roles are given, not counted: after 6 comes 9, so a position in the list says
    // nothing about the id.
    rows({ db }) {
      // Needs the sections as well as the groups, not just the top of the tree that the list
      // shows.
      const routes = db.rows("access-routes");
      return roles.map(([id, name, description, opens]) => {
        // A route is open when its own path is named or when its group is. A section is judged by
        // the label of its parent, never by its own, so a section that happens to be labelled like
        // a group does not open by that. A group has no parent and falls back on its own label.
        const opened = routes.filter((route) => {
          const parent = db.find("access-routes", route.accessRouteId);
          return opens.includes(route.key) || opens.includes((parent ?? route).label);
        });
        // Adds the group of every opened section, even where only the section was named, so that
        // it has a place in the tree. The other sections of that group stay closed.
        const groups = opened.map((route) => route.accessRouteId ?? route.id);
        // The set removes the repeats, groups first. Financeiro opens its group and one report:
        // the groups are 400 four times and then 1000, and the result is 400, 1000, 401, 402, 403,
        // 1007. Administrador names the paths of Gerenciar instead of the group, because the label
        // would open /manage/roles too; it therefore has 600 but not 605.
        return {
          id,
          name,
          description,
          accessRouteIds: [...new Set([...groups, ...opened.map((route) => route.id)])],
        };
      });
    },
    relations: { accessRoutes: hasList("access-routes") },
  },
} satisfies Tables;

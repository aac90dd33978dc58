/*
 * Draws the parts of a tracked campaign that can only be read here: the ranking awards, the target
 * groups and the quiz. Each section gets its records from the caller and spreads them over panels,
 * whose state the caller looks up by key. Only the target groups load something more, one request
 * per group.
 */
import Check from "@mui/icons-material/CheckCircle";
import { List, ListItem, Table, TableBody, TableCell, TableRow, Typography } from "@mui/material";
import { figure, useLoad } from "@trevon/core";
import { FormSection, InfoBox, SpanProgress } from "components";
import { Loaded, RichText } from "draft";
import { Fragment } from "react";
import { type QuizRecord, type RankingConfig, type TargetGroup, targetGroupsStore } from "stores";
import { FieldRow } from "../common/FieldRow";
import { Panel, type PanelState } from "../common/Panel";
import { ReportKeyValueTable } from "../common/ReportKeyValueTable";

/**
 * The key names one panel within the page, such as "ranking", "group 5" or "subject 3". The prefix
 * keeps a group and a subject with the same id apart.
 */
interface Props {
  panel: (key: string) => PanelState;
}

/**
 * Without an award group the panel is still drawn, with no title and an empty table.
 */
export const RankingSection = ({ config, panel }: Props & { config: RankingConfig }) => (
  <FormSection title={`Ranking - ${config.id}`} subtitle={<RichText>{config.instructions}</RichText>}>
    <Panel title={config.rankingAwardGroup?.description} {...panel("ranking")}>
      <Table size="small">
        <TableBody>
          {config.rankingAwardGroup?.rankingAwards?.map(({ id, position, awardOption }) => (
            <TableRow key={id}>
              <TableCell>{position} º</TableCell>
              <TableCell>
                {figure(awardOption?.value)} {awardOption?.award?.name}
              </TableCell>
              <TableCell>AwardId: {awardOption?.award?.id}</TableCell>
              <TableCell>AwardOptionId: {awardOption?.id}</TableCell>
            </TableRow>
          ))}
        </TableBody>
      </Table>
    </Panel>
  </FormSection>
);

export const TargetSection = ({ groups, panel }: Props & { groups: TargetGroup[] }) => (
  <FormSection title="Metas">
    {groups.map(({ id, name }) => (
      <Panel key={id} title={`${id} - ${name}`} {...panel(`group ${id}`)}>
        <GroupTargets id={id} />
      </Panel>
    ))}
  </FormSection>
);

/**
 * A component of its own, since a hook may not be called inside the loop over the groups. So each
 * group also waits and fails by itself.
 */
function GroupTargets({ id }: { id: number }) {
  const load = useLoad(() => targetGroupsStore.detail(id), [id]);
  return (
    <Loaded load={load} placeholder={<SpanProgress />}>
      {(targets) => <ReportKeyValueTable data={targets} />}
    </Loaded>
  );
}

export function QuizSection({ quiz, panel }: Props & { quiz: QuizRecord }) {
  // A link without its subject becomes an empty list, which flatMap drops: three links of which
  // one lacks a subject give two panels. Without links there are no panels at all.
  const subjects = quiz.questionSubjectQuizs?.flatMap(({ questionSubject }) => questionSubject ?? []);
  // The keys serve as titles and as React keys, and the boxes follow the order written here. Only
  // the first reward detail is shown. A figure of 0 is shown as "0", while a missing one stays
  // undefined.
  const figures = {
    "Nº Questões": quiz.amountOfQuestions,
    Tentativas: quiz.attempts,
    "Passing Score": quiz.passingScore,
    Reward: quiz.rewardDistribution?.rewardDistributionDetails?.[0]?.reward,
  };
  return (
    <FormSection title="Quiz">
      <FieldRow min={120}>
        {Object.entries(figures).map(([title, value]) => (
          <InfoBox key={title} title={title} value={value?.toString()} />
        ))}
      </FieldRow>
      {subjects?.map(({ id, description, questions }) => (
        <Panel key={id} title={`${id} - ${description}`} {...panel(`subject ${id}`)}>
          {questions?.map(({ id, question, answers }) => (
            <Fragment key={id}>
              <Typography sx={{ fontWeight: 500 }}>
                {id} - {question}
              </Typography>
              <List dense sx={{ pt: 0, pl: 2 }}>
                {answers.map(({ id, answer, correct }) => (
                  <ListItem key={id} sx={{ gap: 1, fontSize: 14 }}>
                    {id} - {answer}
                    {correct ? (
                      <Check color="secondary" fontSize="small" titleAccess="Resposta correta" />
                    ) : null}
                  </ListItem>
                ))}
              </List>
            </Fragment>
          ))}
        </Panel>
      ))}
    </FormSection>
  );
}

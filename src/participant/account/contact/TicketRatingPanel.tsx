/*
 * Asks how the user liked the handling of a closed ticket, by a choice of two marks and a free
 * comment. Both are held here until the footer button hands them to onClose together; the panel
 * itself checks and sends nothing.
 */
import TaskAlt from "@mui/icons-material/TaskAlt";
import ThumbDown from "@mui/icons-material/ThumbDownOutlined";
import ThumbUp from "@mui/icons-material/ThumbUpOutlined";
import { Stack, ToggleButton, Typography } from "@mui/material";
import { UserStore } from "@trevon/core";
import { FooterBar, Input } from "draft";
import { useState } from "react";
import type { TicketRate } from "stores";
import { Card } from "../frame/AccountPage";

interface Props {
  ticketId: number;
  busy: boolean;
  /**
   * The rate is null if no mark was chosen, as the footer button is not held back for that; the
   * caller has to refuse it. The comment may be empty.
   */
  onClose: (rate: TicketRate | null, comment: string) => void;
}

/**
 * The first entry is label, key and submitted rate in one, so rewording it changes what is sent.
 */
const rates = [
  ["Bom", "secondary", ThumbUp],
  ["Ruim", "error", ThumbDown],
] as const;

export function TicketRatingPanel({ ticketId, busy, onClose }: Props) {
  // Neither state is cleared when ticketId changes. A parent that shows one ticket after another
  // has to mount the panel anew, or mark and comment would carry over.
  const [rate, setRate] = useState<TicketRate | null>(null);
  const [comment, setComment] = useState("");
  return (
    <>
      <Card sx={{ p: 2, display: "grid", gap: 2 }}>
        <Typography variant="subtitle1" component="h2" sx={{ display: "flex", alignItems: "center", gap: 1 }}>
          <TaskAlt color="success" />
          Seu Ticket {ticketId} foi encerrado
        </Typography>
        <div>
          <Typography>Sua opinião é muito importate.</Typography>
          <Typography>O que você achou do atendimento?</Typography>
        </div>
        <Stack direction="row" spacing={1}>
          {rates.map(([value, color, Icon]) => (
            <ToggleButton
              key={value}
              fullWidth
              value={value}
              color={color}
              selected={rate === value}
              sx={{ gap: 1, py: 2, "&.Mui-selected": { borderColor: "currentColor" } }}
              onClick={() => setRate(value)}
            >
              <Icon />
              {value}
            </ToggleButton>
          ))}
        </Stack>
        <Input
          multiline
          rows={4}
          label="Deixe aqui seu comentário"
          value={comment}
          onChange={({ target }) => setComment(target.value)}
        />
      </Card>
      <FooterBar
        withDrawer
        label="Enviar"
        busy={busy}
        disabled={UserStore.adminLogin}
        onClick={() => onClose(rate, comment)}
      />
    </>
  );
}

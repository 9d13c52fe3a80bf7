export { default as Divider, type DividerProps } from '@mui/material/Divider';
